// A status change of a customer-service ticket ("protocolo") is reported twice: by the back end's
// inbox, and by the app, which compares the tickets with their last known state.

/** The fields of a `ProductNotification` that identify a ticket change. */
interface RemoteChange {
  /** The id of the order or the ticket. */
  productId?: string;
  description?: string;
  isRead?: boolean;
}

/** The same for a `ProtocolNotification`: "… alterado Aberto para Concluído". */
interface LocalChange {
  protocolId: string | number;
  description: string;
  isRead?: boolean;
}

/** The id of the ticket that a back-end notification refers to, or an empty string. */
export function extractProtocolId({ description = '', productId }: RemoteChange): string {
  const [, id] = description.match(/protocolo\s+(\d+)/i) ?? [];
  // Order ids contain a hyphen; ticket ids don't.
  return id ?? (productId?.includes('-') ? '' : (productId ?? ''));
}

/** Without accents and outer blanks, in lower case. */
export const normalizeStatusKey = (text = '') =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .trim();

/** The normalised status at the end of a description. */
function targetStatus(description = ''): string {
  const [, status = ''] =
    description.match(/\bpara\s+(.*)$/is) ?? description.match(/\bstatus\s+(.*)$/is) ?? [];
  return normalizeStatusKey(status.replace(/[.\s]+$/, ''));
}

/** Whether both notifications report the same change of the same ticket. */
export function isSameProtocolStatusTransition(remote: RemoteChange, local: LocalChange): boolean {
  const status = targetStatus(local.description);
  return (
    extractProtocolId(remote) === String(local.protocolId) &&
    status !== '' &&
    status === targetStatus(remote.description)
  );
}

/** Counts the unread local notifications that don't duplicate an unread back-end notification. */
export const countAdditionalUnreadLocalProtocols = (
  local: LocalChange[] = [],
  remote: RemoteChange[] = [],
): number =>
  local.filter((note) => {
    if (note.isRead) return false;
    const same = remote.find((each) => isSameProtocolStatusTransition(each, note));
    return !same || same.isRead;
  }).length;

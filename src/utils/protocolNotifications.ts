// A status change of a customer-service ticket ("protocolo") is reported twice: by the back end's
// inbox, and by the app, which compares the tickets with their last known state.

/** A back-end notification about an order or a ticket. */
export interface ProductNotification {
  /** The id of the order or the ticket. */
  productId?: string;
  description?: string;
  isRead?: boolean;
}

/** A local notification of a ticket change: "… alterado Aberto para Concluído". */
export interface ProtocolNotification {
  protocolId: string | number;
  description: string;
  isRead?: boolean;
}

/** The id of the ticket that a back-end notification refers to, or an empty string. */
export function extractProtocolId({ description = '', productId }: ProductNotification): string {
  const [, id] = description.match(/protocolo\s+(\d+)/i) ?? [];
  // Order ids contain a hyphen; ticket ids don't.
  return id ?? (productId?.includes('-') ? '' : (productId ?? ''));
}

/** The normalised status at the end of a description. */
function targetStatus(description = ''): string {
  const [, status = ''] =
    description.match(/\bpara\s+(.*)$/is) ?? description.match(/\bstatus\s+(.*)$/is) ?? [];
  return status
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[.\s]+$/, '')
    .trim()
    .toLowerCase();
}

/** Whether both notifications report the same change of the same ticket. */
export function isSameProtocolStatusTransition(
  told: ProductNotification,
  noted: ProtocolNotification,
): boolean {
  const status = targetStatus(noted.description);
  return (
    extractProtocolId(told) === String(noted.protocolId) &&
    status !== '' &&
    status === targetStatus(told.description)
  );
}

/** Counts the unread local notifications that don't duplicate an unread back-end notification. */
export const countAdditionalUnreadLocalProtocols = (
  noted: ProtocolNotification[] = [],
  told: ProductNotification[] = [],
): number =>
  noted.filter((note) => {
    if (note.isRead) return false;
    const same = told.find((each) => isSameProtocolStatusTransition(each, note));
    return !same || same.isRead;
  }).length;

// A customer-service ticket ("protocolo") that changes its status is told of twice: by the back end
// in the inbox, and by the app itself, which compares the tickets with what it saw last.

/** A notification of the back end, about an order or a ticket. */
export interface ProductNotification {
  /** The order, or the ticket. */
  productId?: string;
  description?: string;
  isRead?: boolean;
}

/** What the app noted of a ticket: "… alterado Aberto para Concluído". */
export interface ProtocolNotification {
  protocolId: string | number;
  description: string;
  isRead?: boolean;
}

/** The ticket that a notification of the back end is about, or an empty text. */
export function extractProtocolId({ description = '', productId }: ProductNotification): string {
  const [, id] = description.match(/protocolo\s+(\d+)/i) ?? [];
  // The ids of orders have a hyphen, those of tickets none.
  return id ?? (productId?.includes('-') ? '' : (productId ?? ''));
}

/** The new status that a description ends with, however it is written. */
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

/** Whether both tell of the same change of the same ticket. */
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

/** How many unread notes of the app come on top of the back end's unread notifications. */
export const countAdditionalUnreadLocalProtocols = (
  noted: ProtocolNotification[] = [],
  told: ProductNotification[] = [],
): number =>
  noted.filter((note) => {
    if (note.isRead) return false;
    const same = told.find((each) => isSameProtocolStatusTransition(each, note));
    return !same || same.isRead;
  }).length;

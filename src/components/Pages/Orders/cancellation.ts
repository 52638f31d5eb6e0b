import type { CommerceOrder } from '@/services/orders/orderRecords';

const CANCELLABLE = [
  'on-order-completed',
  'payment-pending',
  'payment-approved',
  'window-to-cancel',
];

/** A time without an offset is UTC. */
const parseUtc = (text: string) => Date.parse(/T[\d:.]+$/.test(text) ? `${text}Z` : text);

export const canCancelOrder = (
  { status, creationDate = '' }: Pick<CommerceOrder, 'status' | 'creationDate'>,
  windowMinutes: number,
  now: number,
) => CANCELLABLE.includes(status) && now <= parseUtc(creationDate) + windowMinutes * 60_000;

export const isCancelled = ({ status, statusDescription }: CommerceOrder): boolean =>
  status === 'canceled' || statusDescription === 'Cancelado';

/** Whether the platform is still working on a cancellation, asked for here or elsewhere. */
export const awaitsCancellation = (order: CommerceOrder, isRequested: boolean): boolean =>
  !isCancelled(order) && (isRequested || order.statusDescription === 'Cancelar');

import type { CommerceOrder } from '@/services/orderRecords';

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

/** Whether the platform is still working on a cancellation, asked for here or elsewhere. */
export function awaitsCancellation(
  { status, statusDescription }: CommerceOrder,
  isRequested: boolean,
): boolean {
  const isCancelled = status === 'canceled' || statusDescription === 'Cancelado';
  return !isCancelled && (isRequested || statusDescription === 'Cancelar');
}

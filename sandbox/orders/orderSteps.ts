import type { Autoplay } from '../autoplay.ts';
import { moveTo, type Purchase, statusOf } from './purchases.ts';

/** The status that follows each one, and after how many seconds when the sandbox plays by itself. */
const NEXT: Record<string, [status: string, seconds: number] | undefined> = {
  'payment-pending': ['payment-approved', 45],
  'payment-approved': ['ready-for-handling', 90],
  'ready-for-handling': ['invoiced', 45],
  invoiced: ['delivered', 60],
};

const CANCELLABLE = [
  'on-order-completed',
  'payment-pending',
  'payment-approved',
  'window-to-cancel',
];

export const canBeCancelled = (purchase: Purchase, windowMinutes: number) =>
  !purchase.isCancelRequested &&
  CANCELLABLE.includes(statusOf(purchase)) &&
  Date.now() <= Date.parse(purchase.createdAt) + windowMinutes * 60_000;

/** Confirms a requested cancellation, or else moves the purchase one step towards its delivery. */
export function advanceOrder(purchase: Purchase): void {
  const next = purchase.isCancelRequested ? 'canceled' : NEXT[statusOf(purchase)]?.[0];
  if (next && next !== statusOf(purchase)) moveTo(purchase, next);
}

/** Runs every remaining step. */
export function deliverOrder(purchase: Purchase): void {
  while (NEXT[statusOf(purchase)]) advanceOrder(purchase);
}

/** Schedules the remaining steps. They take about four minutes. */
export function playOrder(purchase: Purchase, autoplay: Autoplay): void {
  const [, seconds] = NEXT[statusOf(purchase)] ?? [];
  if (!seconds) return;
  autoplay.after(seconds * 1000, () => {
    advanceOrder(purchase);
    playOrder(purchase, autoplay);
  });
}

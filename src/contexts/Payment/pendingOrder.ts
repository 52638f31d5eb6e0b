import type { PaymentInfo } from './paymentState';
import { keyValueStore } from '@/platform/keyValueStore';

const KEY = '@norvZuvido:pendingOrder';
/** After this the platform has long ended what was never finished. */
const LIFE_MS = 60 * 60 * 1000;

/** An order on its way. Nothing of a card is in it. */
export interface PendingOrder {
  /** The cart. */
  orderFormId: string;
  /** One for each seller. */
  orderIds: [string, ...string[]];
  info: PaymentInfo;
}

type Stored = PendingOrder & { at: number };

/**
 * The order of which the phone can't say yet whether it was placed. It outlives the app, so that no
 * order is placed a second time for want of an answer. A phone that can't store anything must be
 * able to buy all the same: nothing here fails.
 */
export const pendingOrder = {
  async remember({ orderFormId, orderIds, info }: PendingOrder): Promise<void> {
    const stored: Stored = { orderFormId, orderIds, info, at: Date.now() };
    await keyValueStore.set(KEY, JSON.stringify(stored)).catch(() => undefined);
  },

  async read(): Promise<PendingOrder | undefined> {
    try {
      const stored: Stored | null = JSON.parse((await keyValueStore.get(KEY)) ?? 'null');
      return stored && Date.now() - stored.at < LIFE_MS ? stored : undefined;
    } catch {
      return undefined;
    }
  },

  async forget(): Promise<void> {
    await keyValueStore.remove(KEY).catch(() => undefined);
  },
};

import { withTabLock } from '@/platform/tabLock';

/** Browser tabs share one cart, so the lock holds across them. */
const TAB_LOCK = 'orderForm';

/** Proof that a write comes from the holder of the lock. */
export type OrderFormLock = Promise<void>;

const runningWrites = new Set<Promise<unknown>>();
let currentLock: OrderFormLock | undefined;

/** Every write to an order form goes through here. It waits while somebody else holds the lock. */
export async function writeOrderForm<Result>(
  send: () => Promise<Result>,
  lock?: OrderFormLock,
): Promise<Result> {
  while (currentLock && currentLock !== lock) await currentLock;
  const write = currentLock ? send() : withTabLock(TAB_LOCK, 'shared', send);
  runningWrites.add(write);
  try {
    return await write;
  } finally {
    runningWrites.delete(write);
  }
}

/**
 * Runs `work` after the writes already sent have finished, and holds back all others until it ends.
 * `work` passes the lock to its own writes. It must not wait for the cart's queue, where a write
 * that is held back may be first.
 */
export async function withOrderFormLock<Result>(
  work: (lock: OrderFormLock) => Promise<Result>,
): Promise<Result> {
  while (currentLock) await currentLock;
  let release!: () => void;
  const lock = new Promise<void>((resolve) => (release = resolve));
  currentLock = lock;
  try {
    await Promise.all([...runningWrites].map((write) => write.catch(() => undefined)));
    return await withTabLock(TAB_LOCK, 'exclusive', () => work(lock));
  } finally {
    currentLock = undefined;
    release();
  }
}

import { DEFAULT_BAR_ID } from './helloBarRules';
import { keyValueStore } from '@/platform/keyValueStore';
import { useHome } from '@/stores/useHome';
import { clock } from '@/utils/clock';
import { PAGE_CONTENT_ENUM } from '@/utils/pageContent';
import { pad2 } from '@/utils/timeLeft';

const keyOf = (id: string) => `hellobar:dismissed:${id}`;

const lastKnown = new Map<string, boolean>();

/** The last result of `isDismissed`, for the first render, which can't wait for the storage. */
export const wasDismissed = (id: string): boolean => lastKnown.get(id) ?? false;

/** Reads the records of the home's bars before the home renders. */
export function preloadDismissals(): void {
  for (const { type, componentId } of useHome.getState().homeObj.components ?? []) {
    if (type === PAGE_CONTENT_ENUM.HELLO_BAR)
      isDismissed(componentId || DEFAULT_BAR_ID).catch(() => {});
  }
}

/** Whether the bar was closed today, in local time. Rejects when the record can't be read. */
export async function isDismissed(id: string): Promise<boolean> {
  const record = (await keyValueStore.get(keyOf(id))) ?? '';
  const [year = NaN, month = NaN, day = NaN] = record.split('-').map(Number);
  lastKnown.set(id, clock.now() < new Date(year, month - 1, day + 1).getTime());
  return wasDismissed(id);
}

/** Never rejects: after a failed write the bar shows again at the next read. */
export async function storeDismissal(id: string): Promise<void> {
  lastKnown.set(id, true);
  const today = new Date(clock.now());
  const date = [today.getFullYear(), today.getMonth() + 1, today.getDate()].map(pad2).join('-');
  await keyValueStore.set(keyOf(id), date).catch(() => {});
}

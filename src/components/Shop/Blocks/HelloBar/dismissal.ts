import { keyValueStore } from '@/platform/keyValueStore';
import { clock } from '@/utils/clock';
import { pad2 } from '@/utils/timeLeft';

const keyOf = (id: string) => `hellobar:dismissed:${id}`;

/** Whether the bar was closed today, in local time. Rejects when the record can't be read. */
export async function isDismissed(id: string): Promise<boolean> {
  const record = (await keyValueStore.get(keyOf(id))) ?? '';
  const [year = NaN, month = NaN, day = NaN] = record.split('-').map(Number);
  return clock.now() < new Date(year, month - 1, day + 1).getTime();
}

/** Never rejects: after a failed write the bar shows again at the next read. */
export async function storeDismissal(id: string): Promise<void> {
  const today = new Date(clock.now());
  const date = [today.getFullYear(), today.getMonth() + 1, today.getDate()].map(pad2).join('-');
  await keyValueStore.set(keyOf(id), date).catch(() => {});
}

import { type ReactNode, useEffect } from 'react';
import { create } from 'zustand';
import { type HistoryEntry, loadHistory, removeItem, saveHistory } from './historyStorage';
import { clock } from '@/utils/clock';
import { serialQueue } from '@/utils/serialQueue';

/** Each change reads the whole history and writes it back, so overlapping changes would lose one. */
const enqueue = serialQueue();

function setHistoryList(historyList: HistoryEntry[]): void {
  useHistory.setState({ historyList });
}

export const saveInList = ({ productId, data }: Omit<HistoryEntry, 'id'>): Promise<void> =>
  enqueue(async () => {
    setHistoryList(await saveHistory({ productId, data, id: Math.round(clock.now() / 1000) }));
  });

export const removeFromList = (entry: HistoryEntry): Promise<void> =>
  enqueue(async () => setHistoryList(await removeItem(entry)));

export const useHistory = create(() => ({
  /** The recently viewed products, newest first, at most 10. */
  historyList: [] as HistoryEntry[],
  setHistoryList,
  saveInList,
  removeFromList,
}));

/** Loads the stored history. It belongs to the device, not to the logged-in customer. */
export function HistoryProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    // A failed load leaves the history empty and shows no message.
    enqueue(async () => setHistoryList(await loadHistory())).catch(() => {});
  }, []);
  return children;
}

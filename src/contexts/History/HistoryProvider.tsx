import { type ReactNode, useEffect } from 'react';
import { create } from 'zustand';
import { type HistoryEntry, loadHistory, removeItem, saveHistory } from './historyStorage';
import { serialQueue } from '@/utils/serialQueue';

interface History {
  /** The products last looked at, newest first, at most 10. */
  historyList: HistoryEntry[];
  setHistoryList(historyList: HistoryEntry[]): void;
  /** An entry of the product's id and name; its time is now. */
  saveInList(entry: Pick<HistoryEntry, 'productId' | 'data'>): Promise<void>;
  removeFromList(entry: HistoryEntry): Promise<void>;
}

/** Each change reads the whole history and writes it back: two at once would lose one. */
const inTurn = serialQueue();

export const useHistory = create<History>((set) => ({
  historyList: [],
  setHistoryList: (historyList) => set({ historyList }),
  saveInList: ({ productId, data }) =>
    inTurn(async () => {
      const entry = { productId, data, id: Math.round(Date.now() / 1000) };
      set({ historyList: await saveHistory(entry) });
    }),
  removeFromList: (entry) => inTurn(async () => set({ historyList: await removeItem(entry) })),
}));

/** Loads what was looked at before; it stays on the device whoever is logged in. */
export function HistoryProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    // Without its history the shop only recommends less.
    inTurn(async () => useHistory.setState({ historyList: await loadHistory() })).catch(() => {});
  }, []);
  return children;
}

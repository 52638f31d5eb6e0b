import { create } from 'zustand';

interface ModalStore {
  /** The shopper has just bought something: the list of orders asks him to rate the app. */
  openRateModal: boolean;
  setOpenRateModal(openRateModal: boolean): void;
}

export const useModalStore = create<ModalStore>((set) => ({
  openRateModal: false,
  setOpenRateModal: (openRateModal) => set({ openRateModal }),
}));

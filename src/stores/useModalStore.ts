import { create } from 'zustand';

interface ModalStore {
  /** Set after a purchase: the order list then asks the customer to rate the app. */
  openRateModal: boolean;
  setOpenRateModal(openRateModal: boolean): void;
}

export const useModalStore = create<ModalStore>((set) => ({
  openRateModal: false,
  setOpenRateModal: (openRateModal) => set({ openRateModal }),
}));

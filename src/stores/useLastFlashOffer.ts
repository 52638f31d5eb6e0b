import { create } from 'zustand';
import { type FlashOfferBlock, getFlashOffer } from '@/services/content/flashOffer';

/** The offer of the latest response. Without `offer`, none has arrived yet. */
export const useLastFlashOffer = create<{ offer?: FlashOfferBlock }>(() => ({}));

export async function loadFlashOffer(): Promise<void> {
  useLastFlashOffer.setState({ offer: await getFlashOffer() });
}

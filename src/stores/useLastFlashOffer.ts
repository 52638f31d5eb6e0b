import { create } from 'zustand';
import { type FlashOfferBlock, getFlashOffer } from '@/services/content/flashOffer';

/** The offer of the latest response, which a listing shows until its own request has ended. */
export const useLastFlashOffer = create<{ offer?: FlashOfferBlock }>(() => ({}));

export async function loadFlashOffer(): Promise<FlashOfferBlock | undefined> {
  const offer = await getFlashOffer();
  useLastFlashOffer.setState({ offer });
  return offer;
}

import { cleanList, recordsWith } from './cleanResponse';
import type { LinkValue } from './contentRedirect';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';

/** One slide. The offer's settings are those of its first slide. */
interface FlashOfferImage {
  img?: string;
  link?: string;
  endDate?: string;
  counterShow?: boolean;
  /** The countdown runs to the end of the day instead of `endDate`. */
  counterByPeriod?: boolean;
  displayOnAllPage?: boolean;
  text?: string;
  subtext?: string;
  /** One of BANNER_TYPES. */
  typeBanner?: string;
  category?: LinkValue;
  collection?: LinkValue;
}

export interface FlashOfferBlock {
  type?: string;
  images: FlashOfferImage[];
  products?: { productId?: string }[];
}

/** The flash offer of the legacy home document, if it has one. */
export async function getFlashOffer(): Promise<FlashOfferBlock | undefined> {
  const { data } = await apiClient.get(`${environmentConstants.ADMIN_API}/home/active`);
  const [home] = cleanList<{ blocks?: FlashOfferBlock[] }>(data);
  const offer = recordsWith(home?.blocks).find(({ type }) => type === 'OFERTA_RELAMPAGO');
  return offer && { ...offer, images: recordsWith(offer.images) };
}

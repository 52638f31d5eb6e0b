import { apiClient } from '../http/apiClient';
import { flag, list, read, record, text, type ValueOf } from '../http/read';
import { linkCarrier } from './contentRedirect';
import { environmentConstants } from '@/config/environmentConstants';

/** One slide. The offer's settings are those of its first slide. */
const slide = record({
  img: text,
  link: text,
  endDate: text,
  counterShow: flag,
  /** The countdown runs to the end of the day instead of `endDate`. */
  counterByPeriod: flag,
  displayOnAllPage: flag,
  text,
  subtext: text,
  /** One of BANNER_TYPES. */
  typeBanner: text,
  ...linkCarrier,
});

const flashOffer = record(
  { type: text, images: list(slide), products: list(record({ productId: text })) },
  'images',
);
export type FlashOfferBlock = ValueOf<typeof flashOffer>;

const legacyHome = record({ blocks: list(flashOffer) });

/** The flash offer of the legacy home document, if it has one. */
export async function getFlashOffer(): Promise<FlashOfferBlock | undefined> {
  const { data } = await apiClient.get(`${environmentConstants.ADMIN_API}/home/active`);
  const [home] = read(list(legacyHome), data);
  return home?.blocks?.find(({ type }) => type === 'OFERTA_RELAMPAGO');
}

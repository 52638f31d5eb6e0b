import type { Banner } from './redirectBlock';
import { BANNER_TYPES } from '@/utils/constants';

/** What a banner of the older kind links to, which doesn't always say so. */
export function discoverBannerType(
  { typeBanner, category }: Banner & { typeBanner?: string },
  products: readonly unknown[] = [],
): string {
  if (typeBanner) return typeBanner;
  if (category) return BANNER_TYPES.CATEGORY;
  return products.length ? BANNER_TYPES.PRODUCT : BANNER_TYPES.EXTERNAL_LINK;
}

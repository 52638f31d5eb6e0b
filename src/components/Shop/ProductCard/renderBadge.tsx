/*
 * Turns raw badge data and a product into a badge element. The data is checked and trimmed first;
 * only a valid badge has its discount worked out and passed to `BadgeDouble`, and anything else
 * gives null.
 */
import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { BadgeDouble } from './BadgeDouble';
import { normalizeBadge } from './normalizeBadge';
import type { BadgeInfo } from '@/services/catalogue/badges';
import { type CatalogProduct, offerOf } from '@/services/catalogue/products';
import { PIX_CODE } from '@/utils/prices';

/**
 * The badge's discount: the Pix percentage as a bare number, otherwise the saving on the list
 * price.
 */
function badgeDiscount({ type, primary, secondary }: BadgeInfo, product: CatalogProduct) {
  // The text that the discount belongs to decides its kind.
  const name = type === 'double' ? secondary : primary;
  if (name?.toLowerCase() === 'pix') {
    // Takes the digits directly after "pix": `pix05` gives "05", and a name without digits gives
    // an empty string.
    return /pix(\d+)/.exec(product.productClusters?.[PIX_CODE] ?? '')?.[1] ?? '';
  }
  const { Price, ListPrice } = offerOf(product);
  // This also keeps a zero list price out of the division below.
  if (!Price || !ListPrice) return '';
  return `${Math.round(100 - (100 * Price) / ListPrice)}%`;
}

export function renderBadge(
  badge: unknown,
  product: CatalogProduct,
  size?: 'normal' | 'large',
  position?: ViewStyle['position'],
): ReactNode {
  const shown = normalizeBadge(badge);
  if (!shown) return null;
  return (
    <BadgeDouble
      badgeType={shown.type}
      primaryText={shown.primary}
      secondaryText={shown.secondary}
      variant={shown.variant}
      discount={badgeDiscount(shown, product)}
      size={size}
      position={position}
    />
  );
}

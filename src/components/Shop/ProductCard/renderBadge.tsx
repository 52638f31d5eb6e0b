import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { BadgeDouble } from './BadgeDouble';
import { normalizeBadge } from './normalizeBadge';
import type { BadgeInfo } from '@/services/badges';
import { type CatalogProduct, offerOf } from '@/services/products';
import { PIX_CODE } from '@/utils/prices';

/** What the badge says of this product: its Pix discount as a bare number, else what it saves. */
function badgeDiscount({ type, primary, secondary }: BadgeInfo, product: CatalogProduct) {
  const name = type === 'double' ? secondary : primary;
  if (name?.toLowerCase() === 'pix') {
    return /pix(\d+)/.exec(product.productClusters?.[PIX_CODE] ?? '')?.[1] ?? '';
  }
  const { Price, ListPrice } = offerOf(product);
  if (!Price || !ListPrice) return '';
  return `${Math.round(100 - (100 * Price) / ListPrice)}%`;
}

/** The promotion's badge on one product, or nothing. */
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

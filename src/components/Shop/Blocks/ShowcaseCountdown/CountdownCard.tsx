import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ImageProduct } from '../../ProductCard/ImageProduct';
import { PriceBlock } from '../../ProductCard/PriceBlock';
import { ProductNames } from '../../ProductCard/ProductNames';
import { renderBadge } from '../../ProductCard/renderBadge';
import { withCardBoundary } from '../../ProductCard/withCardBoundary';
import { ProductSpecs } from '../../ProductSpecs';
import { ShowcaseCard, ShowcaseCardBadges } from '../ShowcaseCard';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

interface Props {
  product: CatalogProduct;
  badge?: unknown;
  width: number;
  theme?: string;
}

export const CountdownCard = memo(withCardBoundary(Card));

function Card({ badge, width, ...shown }: Props) {
  return (
    <ShowcaseCard
      {...shown}
      padding={16}
      style={[styles.card, { width }, shown.theme === 'dark' && styles.dark]}
      picture={
        <View style={styles.picture}>
          {renderBadge(badge, shown.product)}
          <ImageProduct centered product={shown.product} showBadges={false} />
        </View>
      }
    >
      <ShowcaseCardBadges {...shown} />
      <ProductNames {...shown} size={fontSizes.fixed.heading} />
      <View style={styles.specs}>
        <ProductSpecs {...shown} />
      </View>
      <PriceBlock {...shown} showcase="countdown" />
    </ShowcaseCard>
  );
}

const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderColor: colors.grayLightBorder,
    borderRadius: 16,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.14)',
  },
  dark: { borderColor: 'transparent' },
  picture: { minHeight: 180, justifyContent: 'center' },
  specs: { flexGrow: 1, marginTop: 4, marginBottom: 6 },
});

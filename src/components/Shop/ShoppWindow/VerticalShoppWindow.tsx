/*
 * Cuts the products that `useInBatches` returns into pairs and draws each pair as a row of
 * `GridCard`s.
 */
import { StyleSheet, View } from 'react-native';
import { GridCard } from './GridCard';
import { useInBatches } from './useInBatches';
import type { BadgeInfo } from '@/services/catalogue/badges';
import type { CatalogProduct } from '@/services/catalogue/products';

interface Props {
  products?: CatalogProduct[];
  badge?: BadgeInfo | null;
  theme?: string;
}

/**
 * Each even position starts a slice of two and odd positions add nothing, so five products give
 * rows of 2, 2 and 1.
 */
const inPairs = (products: CatalogProduct[]) =>
  products.flatMap((_, at) => (at % 2 ? [] : [products.slice(at, at + 2)]));

/** A two-column grid. The cards of a row have equal height. */
export function VerticalShoppWindow({ products, badge, theme }: Props) {
  const shown = useInBatches(products, 2);
  return inPairs(shown).map((row, at) => (
    <View key={`row-${row.map(({ productId }) => productId).join('-') || at}`} style={styles.row}>
      {row.map((product, place) => (
        <GridCard
          key={`${product.productId}-${place}`}
          product={product}
          badge={badge}
          theme={theme}
        />
      ))}
    </View>
  ));
}

/**
 * A lone last card stays on the left. Equal heights come from the default stretching of a row's
 * children.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 12 },
});

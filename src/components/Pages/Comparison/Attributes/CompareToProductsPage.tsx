/*
 * Draws the compared products side by side, one column each, with rows chosen by the first
 * product's category. The list hook gives the entries, `loadTable` fetches products and then
 * attribute names, and a successful load replaces the table held in state. The columns all receive
 * the same attributes, which keeps their rows parallel.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type ComparisonEntry, useComparisonList } from '../useComparisonList';
import { ProductColumn } from './parts/ProductColumn';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { Loader } from '@/components/Shared/Loader';
import { SideScroll } from '@/components/Shared/SideScroll';
import { Text } from '@/components/Shared/Text';
import type { ScreenProps } from '@/navigation/params';
import { getComparisonAttributes } from '@/services/ai/comparisons';
import { type CatalogProduct, getProductsByIds } from '@/services/catalogue/products';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const COLUMN_MARGIN = 25;

/** The rows are those of the first product's top-level category: 3 for the path "/3/17/". */
async function loadTable(entries: ComparisonEntry[]) {
  const products = await getProductsByIds(entries.map(({ id }) => id));
  // Makes an empty answer a failed load, so it can't replace the table with nothing.
  if (!products.length) throw new Error('None of the products exists');
  const pieces = products[0]?.categoriesIds?.[0]?.split('/') ?? [];
  // "/3/17/" splits into "", "3", "17", "", so index 1 gives 3. A bare "3" splits into one piece,
  // and index 0 gives it.
  const categoryId = pieces[pieces.length > 2 ? 1 : 0];
  // Without a category no attributes are requested, and the columns show only reviews and price.
  return { products, attributes: categoryId ? await getComparisonAttributes(categoryId) : [] };
}

export function CompareToProductsPage({ route }: ScreenProps<'CompareToProducts'>) {
  const { entries, visit } = useComparisonList(route.params?.ids);
  // Kept apart from the request, because the table stays after a failed one.
  const [{ products, attributes }, setTable] = useState({
    products: [] as CatalogProduct[],
    attributes: [] as string[],
  });
  // The loader gets `false` instead of a function until there is a visit and an entry. `visit` is
  // a dependency so that a return to the page requests again with the same entries.
  const { isLoading, error, reload } = useLoad(
    visit > 0 && entries.length > 0 && (() => loadTable(entries)),
    [entries, visit],
    { onSuccess: setTable },
  );
  // Three columns stand without gap or inset; other counts get 25 for both.
  const margin = products.length === 3 ? 0 : COLUMN_MARGIN;
  return (
    <View style={styles.page}>
      <Text accessibilityRole="header" aria-level={1} size={fontSizes.button} style={styles.title}>
        Comparação de Produtos
      </Text>
      <ScrollView contentContainerStyle={styles.content}>
        {isLoading ? (
          <View style={styles.loader}>
            <Loader />
          </View>
        ) : error && !products.length ? (
          <LoadFailure onRetry={reload} />
        ) : (
          <SideScroll label="Produtos comparados" gap={margin} inset={margin}>
            {products.map((product, at) => (
              <ProductColumn key={at} product={product} attributes={attributes} showLabels={!at} />
            ))}
          </SideScroll>
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  title: {
    padding: 16,
    backgroundColor: colors.white,
    color: colors.tango,
    fontFamily: fonts.bold,
  },
  content: { paddingVertical: 16 },
  loader: { height: 40, marginTop: 134 },
});

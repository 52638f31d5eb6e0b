/*
 * Fetches the ids of related products and hands them to ShoppWindow, which shows them as a
 * vertical showcase. A failure is printed and otherwise leaves the page as it is.
 */
import { StyleSheet, View } from 'react-native';
import { ShoppWindow } from '@/components/Shop/ShoppWindow';
import { getRelatedProductIds } from '@/services/recommendations';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { printError } from '@/utils/printError';

/** Related products. Renders nothing while loading, after a failure or without results. */
export function SmartRecommender({ productId }: { productId: string }) {
  // The id is the dependency, so another product starts a new request.
  const { data: ids } = useLoad(() => getRelatedProductIds(productId), [productId], {
    onError: (error) => printError('SmartRecommender: error fetching recommendations:', error),
  });
  if (!ids?.length) return null;
  return (
    <View style={styles.section}>
      <ShoppWindow productsId={ids} showcaseType="vertical" title="Produtos relacionados" />
    </View>
  );
}

/**
 * The background belongs to the section, so no empty band remains when there is nothing to show.
 */
const styles = StyleSheet.create({
  section: { paddingVertical: 16, backgroundColor: colors.background },
});

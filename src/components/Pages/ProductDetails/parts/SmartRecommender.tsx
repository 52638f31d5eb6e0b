import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ShoppWindow } from '@/components/Shop/ShoppWindow';
import { getRelatedProductIds } from '@/services/recommendations';
import { colors } from '@/theme/colors';

/** What else the shopper may like; nothing at all while nobody can tell. */
export function SmartRecommender({ productId }: { productId: string }) {
  const [ids, setIds] = useState<string[]>([]);

  useEffect(() => {
    let isWanted = true;
    getRelatedProductIds(productId).then(
      (found) => isWanted && setIds(found),
      (error) => console.warn('SmartRecommender: error fetching recommendations:', String(error)),
    );
    return () => {
      isWanted = false;
    };
  }, [productId]);

  if (!ids.length) return null;
  return (
    <View style={styles.section}>
      <ShoppWindow productsId={ids} showcaseType="vertical" title="Produtos relacionados" />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: 16, backgroundColor: colors.background },
});

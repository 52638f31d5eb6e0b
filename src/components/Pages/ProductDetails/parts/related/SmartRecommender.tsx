import { memo, useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CARD_GAP, carouselMetrics } from './carouselMetrics';
import { RelatedCard } from './RelatedCard';
import { AiMark } from '@/components/Shared/AiMark';
import { Loader } from '@/components/Shared/Loader';
import { PaginationDots } from '@/components/Shared/PaginationDots';
import { SideScroll } from '@/components/Shared/SideScroll';
import { Text } from '@/components/Shared/Text';
import type { CatalogProduct } from '@/services/catalogue/products';
import { getRelatedProducts } from '@/services/ai/recommendations';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { printError } from '@/utils/printError';

const TITLE = 'Produtos relacionados';

interface Props {
  productId: string;
  recommendationSize?: number;
}

/** The AI's related products. Renders nothing after a failure or without results. */
export const SmartRecommender = memo(function SmartRecommender({
  productId,
  recommendationSize = 6,
}: Props) {
  const { data: products = [], isLoading } = useLoad(
    !!productId && (() => getRelatedProducts(productId, recommendationSize)),
    [productId, recommendationSize],
    { onError: (error) => printError('SmartRecommender: error fetching recommendations:', error) },
  );
  if (!isLoading && !products.length) return null;
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <View style={styles.titleRow}>
          <Text
            accessibilityRole="header"
            family={fonts.heading}
            size={fontSizes.fixed.sectionTitle}
          >
            {TITLE}
          </Text>
          <View style={styles.icon}>
            <AiMark />
          </View>
        </View>
        <Text size={fontSizes.fixed.text} color={colors.gray}>
          Produtos selecionados com base no item que você está vendo
        </Text>
      </View>
      {isLoading ? (
        <View style={styles.loader}>
          <Loader />
        </View>
      ) : (
        <Cards products={products} />
      )}
    </View>
  );
});

function Cards({ products }: { products: CatalogProduct[] }) {
  const [activeIndex, setActiveIndex] = useState(0);
  const { width } = useWindowDimensions();
  const count = products.length;
  const metrics = useMemo(() => carouselMetrics(width, count), [width, count]);
  return (
    <>
      <SideScroll
        label={TITLE}
        inset={16}
        gap={CARD_GAP}
        step={count > 1 ? metrics.cardWidth + CARD_GAP : undefined}
        onMove={(position) => setActiveIndex(Math.round(position))}
        style={styles.row}
      >
        {products.map((product, at) => (
          <RelatedCard key={at} product={product} metrics={metrics} />
        ))}
      </SideScroll>
      {count > 1 && <PaginationDots count={count} active={activeIndex} />}
    </>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: 24, backgroundColor: colors.background },
  header: { gap: 4, paddingHorizontal: 16, paddingBottom: 12 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { overflow: 'hidden', borderRadius: 16, boxShadow: '0 0 8px rgba(75, 225, 119, 0.4)' },
  loader: { height: 80, padding: 20 },
  row: { paddingTop: 4, paddingBottom: 20 },
});

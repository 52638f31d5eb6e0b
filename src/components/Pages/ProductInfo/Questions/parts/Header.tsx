import { StyleSheet, View } from 'react-native';
import { getProductSubtitle, getProductTitle } from '../skuTitle';
import { Picture } from '@/components/Shared/Picture';
import { ReviewStars } from '@/components/Shared/ReviewStars';
import { Text } from '@/components/Shared/Text';
import type { CatalogProduct } from '@/services/catalogue/products';
import { buildReviewListUrl, fullReviewPage, REVIEW_PAGE_SIZE } from '@/services/reviews/reviews';
import { useFetch } from '@/services/http/useFetch';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { resolveProductRating } from '@/utils/ratings';

/** The product's picture, name and rating. The catalogue's rating shows until the service's arrives. */
export function Header({ product }: { product: CatalogProduct }) {
  const { data } = useFetch(
    buildReviewListUrl(product.productId, 1, REVIEW_PAGE_SIZE, '1'),
    fullReviewPage,
  );
  const { Rating, TotalRatings, RatingHistogram } = data?.Element ?? {};
  const [sku] = product.items;
  const subtitle = getProductSubtitle(sku ?? {});
  return (
    <View style={styles.header}>
      <Picture uri={sku?.images?.[0]?.imageUrl} width={72} height={72} />
      <View style={styles.texts}>
        <Text accessibilityRole="header" aria-level={1} family={fonts.bold} numberOfLines={3}>
          {getProductTitle({ name: product.productName, ...sku })}
        </Text>
        {subtitle && (
          <Text size={fontSizes.fixed.caption} color={colors.gray}>
            {subtitle}
          </Text>
        )}
        <ReviewStars
          size={12}
          textColor={colors.gray}
          Rating={resolveProductRating(Rating ?? product.Rating, RatingHistogram?.RatingList)}
          TotalRatings={`${TotalRatings ?? product.TotalRatings ?? 0} avaliações`}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: colors.white,
  },
  texts: { flex: 1, gap: 4 },
});

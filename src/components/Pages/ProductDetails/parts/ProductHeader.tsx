/*
 * Renders the top of the product page: the title beside the share and wish buttons, a Copilot+ PC
 * line for products that qualify, and the model beside the review stars. Title and model both come
 * from one call to productTitle. The ratings arrive as props, so this component does not load
 * them.
 */
import { StyleSheet, View } from 'react-native';
import { productTitle } from '../productTitle';
import type { RatingStars } from '../useRatingStars';
import { isCopilotPc } from '@/components/Shop/ProductCard/clusters';
import { ReviewStars } from '@/components/Shared/ReviewStars';
import { Text } from '@/components/Shared/Text';
import { HeaderShareIcon } from '@/components/Shop/Header/HeaderShareIcon';
import { NewWishButton } from '@/components/Shop/ProductCard/NewWishButton';
import type { CollectionHighlight } from '@/services/catalogue/highlights';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * Extends RatingStars so that the caller can spread its rating object straight into the props. The
 * highlights may be missing, and isCopilotPc is then called with undefined.
 */
interface Props extends RatingStars {
  product: CatalogProduct;
  highlightsCollection?: readonly CollectionHighlight[];
}

/**
 * With totalRatings at 0 the stars are left out and the row shows only the model; with 12 the
 * number 12 stands beside them. The comparison with 0 matters, as a bare 0 outside a Text makes
 * React Native throw.
 */
export function ProductHeader({ product, rating, totalRatings, highlightsCollection }: Props) {
  const { title, model } = productTitle(product);
  return (
    <View style={styles.header}>
      <View style={styles.titleRow}>
        <Text accessibilityRole="header" aria-level={1} numberOfLines={5} style={styles.title}>
          {title}
        </Text>
        <View style={styles.actions}>
          <HeaderShareIcon size={32} color={colors.primaryColor} margin={0} />
          <NewWishButton product={product} size={32} />
        </View>
      </View>
      {isCopilotPc(product, highlightsCollection) && (
        <Text size={fontSizes.fixed.sectionTitle} color={colors.copilotBlue}>
          Copilot+ PC
        </Text>
      )}
      <View style={styles.modelRow}>
        <Text color={colors.blackGray} style={styles.model}>
          Modelo: {model}
        </Text>
        {totalRatings > 0 && (
          <ReviewStars Rating={rating}>
            <Text
              size={fontSizes.reviewStarsText}
              family={fonts.semibold}
              color={colors.blackGray}
              style={styles.total}
            >
              {totalRatings}
            </Text>
          </ReviewStars>
        )}
      </View>
    </View>
  );
}

/**
 * The title takes the width that the buttons leave, and flex-start keeps them at its first line
 * when it wraps. The model can shrink, so a long one wraps instead of pushing the stars out of the
 * row.
 */
const styles = StyleSheet.create({
  header: { gap: 8, padding: 16, backgroundColor: colors.white },
  titleRow: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  title: {
    flex: 1,
    // In a browser, a long word would otherwise push the buttons off the screen.
    minWidth: 0,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.largeTitle,
    lineHeight: 29,
  },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  modelRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  model: { flexShrink: 1 },
  total: { marginLeft: 4 },
});

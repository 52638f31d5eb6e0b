import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GREEN_TEXT } from '../../ProductCard/cardColors';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import type { CatalogProduct } from '@/services/catalogue/products';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { printError } from '@/utils/printError';

interface Props {
  product: CatalogProduct;
  rating: number;
  totalRatings: number;
  /** Opens the reviews screen with the selected theme. */
  onPress(selectedTagIndex: number | null): void;
}

/** The product page's review summary. The key resets the selected theme for another product. */
export const ShowReviews = (props: Props) => <Summary key={props.product.productId} {...props} />;

function Summary({ product, rating, totalRatings, onPress }: Props) {
  const [selectedTagIndex, setSelectedTagIndex] = useState<number | null>(null);
  const [hasReviews, setHasReviews] = useState(false);
  // Imported here so that it doesn't delay the top of the page. If that fails, the link remains.
  const { data: list } = useLoad(() => import('./EvaluationList'), [], {
    onError: (error) => printError('Could not load the review summary:', error),
  });
  return (
    <View>
      {list && (
        <list.EvaluationList
          product={product}
          rating={rating}
          selectedTagIndex={selectedTagIndex}
          onTagPress={(at) => setSelectedTagIndex((selected) => (selected === at ? null : at))}
          onHasReviews={setHasReviews}
        />
      )}
      {(totalRatings > 0 || hasReviews) && (
        <Pressable
          accessibilityRole="link"
          onPress={() => onPress(selectedTagIndex)}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        >
          <Text size={fontSizes.subtitle} family={fonts.semibold} color={GREEN_TEXT}>
            Ver todas as avaliações
          </Text>
          <Icon set="feather" name="chevron-right" color={colors.greenLime} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  link: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderColor: colors.grayLightBorder,
  },
  pressed: { opacity: 0.7 },
});

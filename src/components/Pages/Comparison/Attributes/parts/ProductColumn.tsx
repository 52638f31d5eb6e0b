/*
 * Draws one product of the comparison table as a fixed-width column: a linked picture and name,
 * one row per attribute, then reviews and price. Columns know nothing of each other; their rows
 * line up because all use the same attribute order, label style and fixed heights. The price row
 * has no fixed height and takes the space that is left.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Dimensions, Pressable, StyleSheet, View } from 'react-native';
import { ColumnPrice } from './ColumnPrice';
import { ImageProduct } from './ImageProduct';
import { ReviewStars } from '@/components/Shared/ReviewStars';
import { Text } from '@/components/Shared/Text';
import { TextBold } from '@/components/Shared/TextBold';
import type { AppNavigation } from '@/navigation/params';
import { pushOnce } from '@/navigation/pushOnce';
import { type CatalogProduct, specText } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { addEllipsisToString } from '@/utils/formatters';

interface Props {
  product: CatalogProduct;
  /**
   * Row names in display order. Every column needs the same array, or its rows stop matching those
   * beside it.
   */
  attributes: string[];
  /** Hidden labels still take their space, so that the rows line up across columns. */
  showLabels: boolean;
}

export function ProductColumn({ product, attributes, showLabels }: Props) {
  const navigation = useNavigation<AppNavigation>();
  const { productId, items, Rating, TotalRatings } = product;
  // Builds a label with its box. With a `height` the box is fixed, so a long value in one column
  // can't push its rows out of line with the others. Without one, both the wrapper and the box
  // grow to the column's end. `key` is needed only for rows that come from `map`.
  const row = (label: string, content: ReactNode, height?: number, key?: number) => (
    <View key={key} style={!height && styles.last}>
      <Text style={[styles.label, !showLabels && styles.hidden]}>{label}</Text>
      <View style={[styles.box, height ? { height } : styles.priceBox]}>{content}</View>
    </View>
  );
  // A missing attribute shows "-", so its row is kept. Stars need both a rating and a number of
  // ratings; otherwise a text takes the same box of height 50.
  return (
    <View style={styles.column}>
      <Pressable
        role="link"
        onPress={() => pushOnce(navigation, 'ProductDetailsPage', { productId })}
        style={styles.top}
      >
        <ImageProduct product={product} showWish={false} />
        <Text style={styles.name}>{addEllipsisToString(items[0]?.name ?? '', 60)}</Text>
      </Pressable>
      {attributes.map((name, at) =>
        row(
          name,
          <Text numberOfLines={3} style={styles.value}>
            {specText(product, name) || '-'}
          </Text>,
          60,
          at,
        ),
      )}
      {row(
        'Avaliações',
        Rating && TotalRatings ? (
          <ReviewStars Rating={Rating} ratingContainerStyle={styles.stars} />
        ) : (
          <TextBold fontSize={fontSizes.caption}>Sem Avaliação</TextBold>
        ),
        50,
      )}
      {row('Valor', <ColumnPrice product={product} />)}
    </View>
  );
}

/**
 * The window is measured once, when the module loads, so all columns share one top height: a
 * window 840 high gives 240, and one 600 high gives the minimum of 210.
 */
const styles = StyleSheet.create({
  column: { width: 140 },
  top: {
    // At least what the picture and the name take, for low windows.
    height: Math.max(Dimensions.get('window').height / 3.5, 210),
    overflow: 'hidden',
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: colors.white,
  },
  name: {
    marginTop: -4,
    paddingHorizontal: 8,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.caption,
    textAlign: 'center',
  },
  label: {
    paddingHorizontal: 8,
    paddingVertical: 6,
    color: colors.blueText,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.caption,
  },
  hidden: { opacity: 0 },
  box: { justifyContent: 'center', paddingHorizontal: 8, backgroundColor: colors.white },
  last: { flexGrow: 1 },
  priceBox: { flexGrow: 1, justifyContent: 'flex-start', gap: 2, paddingVertical: 12 },
  value: { fontSize: fontSizes.fixed.caption, textAlign: 'center' },
  stars: { marginLeft: -4 },
});

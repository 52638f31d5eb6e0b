/*
 * Shows the compared products as a sideways row of cards, each a link that opens its product page
 * through `pushOnce`. One width, worked out from the number of products, serves the cards and,
 * less their edges, the pictures. A product without an image gets a plain box of the picture's
 * height, so the texts below start at the same level in each card.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ComparisonProduct } from '../comparisonViews';
import { getProductCardWidth, PRODUCT_CARD_GAP, PRODUCT_CARD_SIDE_PADDING } from '../layout';
import { sections, Title } from './elements';
import { Picture } from '@/components/Shared/Picture';
import { SideScroll } from '@/components/Shared/SideScroll';
import { Text } from '@/components/Shared/Text';
import { GREEN_TEXT } from '@/components/Shop/ProductCard/cardColors';
import type { AppNavigation } from '@/navigation/params';
import { pushOnce } from '@/navigation/pushOnce';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** The card's padding and border on both sides. */
const CARD_EDGES = 18;

export function ProductCards({ products }: { products: ComparisonProduct[] }) {
  const navigation = useNavigation<AppNavigation>();
  // In a window 360 wide, two products get (360 - 32 - 12) / 2 = 158 each and fit side by side.
  // Three get (360 - 16 - 24 - 48) / 2 = 136, which leaves 48 of the third in view as a hint to
  // scroll. The pictures are then 136 - 18 = 118 wide.
  const width = getProductCardWidth(products.length);
  return (
    <View style={sections.list}>
      <Title isInset>Produtos</Title>
      <SideScroll label="Produtos" gap={PRODUCT_CARD_GAP} inset={PRODUCT_CARD_SIDE_PADDING}>
        {products.map(({ id, name, model, price, imageUri }) => (
          <Pressable
            key={id}
            role="link"
            onPress={() =>
              pushOnce(navigation, 'ProductDetailsPage', { productId: id, isKitLook: false })
            }
            style={[sections.smallCard, { width }]}
          >
            {imageUri ? (
              <Picture uri={imageUri} width={width - CARD_EDGES} height={80} />
            ) : (
              <View style={styles.noImage} />
            )}
            <Text numberOfLines={2} style={styles.name}>
              {name}
            </Text>
            <Text
              numberOfLines={2}
              size={fontSizes.fixed.caption}
              color={colors.gray}
            >{`Modelo: ${model}`}</Text>
            <ComparisonProductPrice price={price} />
          </Pressable>
        ))}
      </SideScroll>
    </View>
  );
}

/**
 * Turns no-break spaces into ordinary ones, so that a long price can wrap inside the narrow card.
 */
const ComparisonProductPrice = ({ price }: { price: string }) => (
  <Text style={styles.price}>{price.replace(/\u00a0/g, ' ')}</Text>
);

/**
 * The name's minimum height is two lines of 18, so a short name takes as much room as a long one.
 * The price's automatic top margin pushes it to the bottom of a stretched card.
 */
const styles = StyleSheet.create({
  noImage: { height: 80, borderRadius: 8, backgroundColor: colors.background },
  name: {
    minHeight: 36,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.smallText,
    lineHeight: 18,
  },
  price: {
    marginTop: 'auto',
    color: GREEN_TEXT,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.subtitle,
    textAlign: 'center',
  },
});

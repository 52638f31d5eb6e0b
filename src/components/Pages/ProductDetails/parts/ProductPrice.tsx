/*
 * Displays the prices that useProductPrice works out, without any arithmetic of its own. From top
 * to bottom these are the crossed-out list price, the card price with its instalments, the main
 * price with the saving, and the Pix discount. Amounts pass through convertPriceForReal on their
 * way to the screen. The card price, main price and saving are always rendered, while the other
 * parts depend on the product.
 */
import { StyleSheet, View } from 'react-native';
import { useProductPrice } from '../useProductPrice';
import { Icon } from '@/components/Shared/Icon';
import { sayInstead } from '@/components/Shared/sayInstead';
import { Text } from '@/components/Shared/Text';
import { GREEN_TEXT } from '@/components/Shop/ProductCard/cardColors';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { convertPriceForReal } from '@/utils/prices';

/** The price block: list, Pix, card and instalment prices. */
export function ProductPrice({ product }: { product: CatalogProduct }) {
  // Without a list price the crossed-out line is absent, without instalments the card line ends
  // after the card price, and a pixPercent of 0 drops the last line. With a count of 10, the card
  // line goes on with " ou 10x de ", the instalment value and " sem juros".
  const { listPrice, price, saving, pixPercent, cardPrice, installments } =
    useProductPrice(product);
  return (
    <View style={styles.block}>
      {listPrice && (
        <Text {...sayInstead(`De ${convertPriceForReal(listPrice)}`)} style={styles.listPrice}>
          {convertPriceForReal(listPrice)}
        </Text>
      )}
      <View style={styles.card}>
        <Icon set="feather" name="credit-card" size={18} color={colors.subtitle} />
        <Text size={fontSizes.smallText} color={colors.subtitle} style={styles.cardText}>
          <Text family={fonts.bold}>{convertPriceForReal(cardPrice)}</Text>
          {installments && (
            <>
              {` ou ${installments.count}x de `}
              <Text family={fonts.bold}>{convertPriceForReal(installments.value)}</Text>
              {' sem juros'}
            </>
          )}
        </Text>
      </View>
      <View style={styles.value}>
        <Text family={fonts.bold} size={fontSizes.priceProduct} color={GREEN_TEXT}>
          {convertPriceForReal(price)}
        </Text>
        <View style={styles.saving}>
          <Text family={fonts.semibold} size={fontSizes.smallText} color={colors.black}>
            Economize {convertPriceForReal(saving)}
          </Text>
        </View>
      </View>
      {pixPercent > 0 && (
        <Text size={fontSizes.smallText} color={colors.subtitle}>
          Com {pixPercent}% de desconto no PIX ou à vista no cartão de crédito
        </Text>
      )}
    </View>
  );
}

/**
 * The main price and the saving wrap, so on a narrow screen the saving moves below the price.
 * cardText has to shrink, or a long instalment text would run out of the row instead of wrapping
 * beside the icon.
 */
const styles = StyleSheet.create({
  block: { gap: 6 },
  listPrice: { color: colors.blackGray, textDecorationLine: 'line-through' },
  card: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  cardText: { flexShrink: 1 },
  value: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  saving: {
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 4,
    backgroundColor: colors.lightGreen,
  },
});

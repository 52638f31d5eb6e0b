import { StyleSheet, View } from 'react-native';
import { cardColors } from './cardColors';
import { isSoldOut, pixPercent } from './cardPrice';
import { findInstallmentsOptions, renderWithoutDiscount } from './priceLines';
import { Text } from '@/components/Shared/Text';
import { type CatalogProduct, offerOf } from '@/services/catalogue/products';
import { usePixDiscount } from '@/stores/useCartConfiguration';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { convertPriceForReal, getAmountInstallments } from '@/utils/prices';

interface Props {
  product: CatalogProduct;
  theme?: string;
  /**
   * The kind of listing that the card is in; each formats prices differently. Omitted in a
   * showcase.
   */
  list?: 'category' | 'other';
  /**
   * The countdown showcase ignores the stock and a Pix discount of 0. The AI carousel and the related
   * products strike the list price even without a discount.
   */
  showcase?: 'countdown' | 'ai' | 'related';
}

/** The list price, price, Pix discount and installments, or the sold-out text. */
export function PriceBlock({ product, theme, list, showcase }: Props) {
  const look = cardColors(theme);
  const offer = offerOf(product);
  const isCountdown = showcase === 'countdown';
  const percent = isCountdown && !Number(pixPercent(product)) ? undefined : pixPercent(product);
  const pixPrice = usePixDiscount(offer.Price ?? NaN, percent);

  if (!isCountdown && isSoldOut(product)) {
    return <Text style={[styles.soldOut, { color: look.soldOut }]}>Produto indisponível</Text>;
  }
  const { Installments, Price } = offer;
  const { amountInstallments, valueInstallment } = getAmountInstallments(
    Installments,
    product.productClusters,
  );
  return (
    <View>
      {renderWithoutDiscount(offer, theme, showcase === 'ai' || showcase === 'related')}
      <Text
        // Larger, a five-digit price would break in the narrow column.
        {...(showcase === 'related' && { maxFontSizeMultiplier: 1 })}
        style={[
          styles.price,
          percent && !list && !showcase && styles.pixPrice,
          showcase === 'related' && styles.relatedPrice,
          isCountdown && styles.countdownPrice,
          { color: look.price },
        ]}
      >
        {convertPriceForReal(percent ? pixPrice : Price)}
      </Text>
      {percent && (
        <Text style={[styles.pix, { color: look.price }]}>
          {`${list === 'category' ? percent : Number(percent)}% de desconto no PIX`}
        </Text>
      )}
      {amountInstallments && valueInstallment ? (
        <Text style={[styles.installments, { color: look.detail }]}>
          {findInstallmentsOptions(Installments, product.productClusters, theme)}
          <Text family={list === 'category' ? fonts.regular : fonts.semibold}> sem juros</Text>
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  soldOut: {
    paddingVertical: 8,
    fontFamily: fonts.heading,
    fontSize: fontSizes.showCase.title,
  },
  price: { fontFamily: fonts.bold, fontSize: fontSizes.sectionTitle, letterSpacing: -0.5 },
  pixPrice: { fontSize: fontSizes.heading },
  relatedPrice: { fontSize: fontSizes.fixed.sectionTitle },
  countdownPrice: { fontSize: fontSizes.fixed.largeTitle },
  pix: { fontFamily: fonts.bold, fontSize: fontSizes.fixed.caption },
  installments: { marginTop: 2, fontSize: fontSizes.smallText },
});

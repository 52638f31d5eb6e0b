/*
 * Shows a product's price block in a comparison column: the old price, the cash price, the PIX
 * discount and the installments, each only when it applies. A sold-out product gets a single line
 * instead.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { isSoldOut, pixPercent } from '@/components/Shop/ProductCard/cardPrice';
import { type CatalogProduct, offerOf } from '@/services/catalogue/products';
import { usePixDiscount } from '@/stores/useCartConfiguration';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { convertPriceForReal, getAmountInstallments } from '@/utils/prices';

export function ColumnPrice({ product }: { product: CatalogProduct }) {
  // A missing price becomes NaN, and a comparison with NaN is false, so no struck price appears
  // without a current one.
  const { Price = NaN, ListPrice = 0, Installments } = offerOf(product);
  const percent = pixPercent(product);
  // This hook has to run before the sold-out return, to keep the hook order equal in every render.
  const pixPrice = usePixDiscount(Price, percent);
  if (isSoldOut(product)) return <Text style={styles.line}>Produto indisponível</Text>;
  const { amountInstallments, valueInstallment } = getAmountInstallments(
    Installments,
    product.productClusters,
  );
  // With a list price of 1200 and a price of 1000, 1200 is struck through; with both at 1000 that
  // line is absent. The `!!` turns a zero installment count or value into `false`, because React
  // Native fails on a bare 0 outside a text element.
  return (
    <>
      {ListPrice > Price && (
        <Text style={[styles.line, styles.struck]}>{convertPriceForReal(ListPrice)}</Text>
      )}
      <Text style={styles.line}>
        <Text style={styles.price}>{convertPriceForReal(percent ? pixPrice : Price)}</Text> à vista
      </Text>
      {percent && (
        <Text style={styles.line}>
          <Text style={styles.pix}>{`${Number(percent)}%`}</Text> de desconto no
          <Text style={styles.pix}> PIX</Text>
        </Text>
      )}
      {!!amountInstallments && !!valueInstallment && (
        <Text
          style={styles.line}
        >{`ou ${amountInstallments}x de ${convertPriceForReal(valueInstallment)} sem juros`}</Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  line: { color: colors.gray, fontSize: fontSizes.fixed.caption, textAlign: 'right' },
  struck: { textDecorationLine: 'line-through' },
  price: { color: colors.black, fontFamily: fonts.bold, fontSize: fontSizes.fixed.text },
  pix: { color: colors.tango, fontFamily: fonts.bold },
});

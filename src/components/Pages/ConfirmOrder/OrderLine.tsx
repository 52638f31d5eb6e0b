/*
 * Draws one line of the order: picture, quantity, name and price, with the chosen warranty below.
 * The catalogue record is optional, and the order line's own data fills in where it is missing.
 * The chosen warranties come from the cart context and are matched to the line by product id.
 */
import { StyleSheet, View } from 'react-native';
import { InsuranceBox } from '../Cart/parts/item/InsuranceBox';
import { itemName } from '../Cart/parts/item/itemTexts';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { isGift } from '@/contexts/Cart/lineRules';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import type { OrderFormItem } from '@/services/checkout/orderForm';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { formatPriceReal } from '@/utils/prices';

interface Props {
  line: OrderFormItem;
  /** Missing for a product that the catalogue doesn't know any more. */
  record?: CatalogProduct;
  /** The order's warranties. */
  insuranceItems: OrderFormItem[];
}

export function OrderLine({ line, record, insuranceItems }: Props) {
  const selectedInsurances = useCartProducts((cart) => cart.selectedInsurances);
  // Undefined without a record or when the record has no items, so the uses below must allow for
  // that. The picture falls back with `||`, which also replaces an empty address by the line's own
  // image.
  const sku = record?.items[0];
  const { title, subtitle } = itemName(line, sku);
  // The first match decides whether the box appears: none, or one whose `selected` is 0, hides it.
  // Otherwise the box gets the full list of matches along with the order's warranties, in
  // read-only form.
  const insurances = selectedInsurances.filter(({ productId }) => productId === line.productId);
  // A gift shows the word BRINDE in place of its price. The subtitle goes through a ternary, so an
  // empty one leaves no text element and no extra gap.
  return (
    <View style={styles.line}>
      <View style={styles.row}>
        <Picture uri={sku?.images?.[0]?.imageUrl || line.imageUrl} width={90} height={100} />
        <View style={styles.quantity}>
          <Text style={styles.small}>QTD</Text>
          <Text>{line.quantity}</Text>
        </View>
        <View style={styles.words}>
          <Text family={fonts.semibold}>{title}</Text>
          {subtitle ? <Text style={styles.small}>{subtitle}</Text> : null}
          <Text style={[styles.price, isGift(line) && styles.gift]}>
            {isGift(line) ? 'BRINDE' : formatPriceReal(line.price)}
          </Text>
        </View>
      </View>
      {insurances[0] && insurances[0].selected !== 0 && (
        <InsuranceBox onlyRead insuranceData={insurances} insuranceItems={insuranceItems} />
      )}
    </View>
  );
}

/**
 * `gift` sets just the colour and comes after `price` in the style array, so it keeps the bold,
 * right-aligned text.
 */
const styles = StyleSheet.create({
  line: { gap: 12, paddingTop: 12, borderTopWidth: 1, borderColor: colors.grayLightBorder },
  row: { flexDirection: 'row', gap: 12 },
  quantity: { alignItems: 'center' },
  small: { color: colors.blackGray, fontSize: fontSizes.fixed.caption },
  words: { flex: 1, gap: 4 },
  price: { fontFamily: fonts.bold, textAlign: 'right' },
  gift: { color: colors.greenBadgeColor },
});

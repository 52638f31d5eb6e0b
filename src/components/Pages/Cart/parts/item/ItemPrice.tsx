import { StyleSheet, View } from 'react-native';
import { getCartInstallmentsLabel } from './itemTexts';
import { Text } from '@/components/Shared/Text';
import { isGift } from '@/contexts/Cart/lineRules';
import type { OrderFormItem } from '@/services/checkout/orderForm';
import type { CatalogProduct } from '@/services/catalogue/products';
import { usePixDiscount } from '@/stores/useCartConfiguration';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { formatPriceReal, getPromotionNumber, PIX_CODE } from '@/utils/prices';

interface Props {
  line: OrderFormItem;
  record?: CatalogProduct;
  isKit: boolean;
}

/** Shows unit prices, never multiplied by the quantity. */
export function ItemPrice({ line, record, isKit }: Props) {
  const { price, sellingPrice, listPrice } = line;
  const count = getCartInstallmentsLabel(record);
  const pixPercent = getPromotionNumber(record?.productClusters, PIX_CODE);
  const pixPrice = usePixDiscount(isKit ? sellingPrice : price, pixPercent);

  if (isGift(line) && !isKit) return <Text style={styles.gift}>GRÁTIS!</Text>;
  return (
    <View style={styles.prices}>
      {isKit && (
        <Text style={styles.small}>
          De: <Text style={styles.struck}>{formatPriceReal(listPrice)}</Text>
        </Text>
      )}
      <Text style={styles.price}>
        {isKit && <Text style={styles.capitals}>No Kit: </Text>}
        {formatPriceReal(isKit ? sellingPrice : price)}
      </Text>
      {count !== '-' && <Text style={styles.small}>em até {count}x sem juros</Text>}
      <Text style={styles.pix}>
        ou {formatPriceReal(pixPercent === undefined ? sellingPrice : pixPrice)} no PIX
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  prices: { gap: 3 },
  small: { color: colors.blackGray, fontSize: fontSizes.smallText },
  capitals: { fontSize: fontSizes.smallText, textTransform: 'uppercase' },
  struck: { textDecorationLine: 'line-through' },
  price: { color: colors.black, fontFamily: fonts.semibold, fontSize: fontSizes.button },
  pix: {
    color: colors.greenBadgeColor,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.text,
  },
  gift: {
    color: colors.greenBadgeColor,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.heading,
  },
});

import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { priceEntries, type ProductRow, productRows, warrantyMonths } from './resumeRows';
import type { viewCart as observeCart } from '@/analytics/commerceDecorators';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { formatDue } from '@/contexts/Payment/voucher';
import {
  type GiftVoucher,
  lineIdOf,
  type OrderForm,
  type OrderFormItem,
} from '@/services/checkout/orderForm';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { formatPriceReal } from '@/utils/prices';

interface Props {
  cartItems: OrderForm;
  items: OrderFormItem[];
  giftCard: GiftVoucher[];
  insuranceTotals(): { price: number; manualPrice: number; diff: number };
  viewCart: typeof observeCart;
  /** Hides the totals, which are unknown until a payment option is chosen. */
  isDisabled: boolean;
}

/** The purchase summary: products and totals. */
export function CartResume(props: Props) {
  const { cartItems, items, giftCard, insuranceTotals, viewCart, isDisabled } = props;
  const report = useEffectEvent(() => void viewCart(async () => cartItems)());
  useEffect(() => report(), []);

  const rows = productRows(items);
  const { shipping, discounts, voucher, total } = priceEntries(
    cartItems,
    giftCard,
    insuranceTotals(),
  );
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        Resumo da Compra
      </Text>
      {rows.map((row) => (
        <Product key={lineIdOf(row.line) ?? row.line.id} {...row} />
      ))}
      {rows.length > 0 && (
        <View style={[styles.prices, voucher > 0 && styles.withVoucher]}>
          {isDisabled ? (
            <Text style={styles.hint}>O total depende da forma de pagamento.</Text>
          ) : (
            <>
              <Row value={formatPriceReal(shipping, 'Total do Frete')}>Frete</Row>
              <Row value={`${discounts ? '- ' : ''}${formatPriceReal(discounts)}`}>Descontos</Row>
              {voucher > 0 && <Row value={`- ${formatPriceReal(voucher)}`}>Vale Presente</Row>}
              <View style={styles.total}>
                <Text family={fonts.bold} size={fontSizes.fixed.subtitle}>
                  Total
                </Text>
                <Text style={styles.amount}>{formatDue(total)}</Text>
              </View>
            </>
          )}
        </View>
      )}
    </View>
  );
}

const Product = ({ line, insurances }: ProductRow) => (
  <View style={styles.product}>
    <Row value={line.isGift ? 'Brinde' : formatPriceReal(line.price, line.name)}>
      {line.quantity} {line.name}
    </Row>
    {insurances.map((insurance) => (
      <View key={lineIdOf(insurance) ?? insurance.id} style={styles.insurance}>
        <Icon
          set="community"
          name="subdirectory-arrow-right"
          size={16}
          color={colors.doveGray}
          style={styles.arrow}
        />
        <Row value={formatPriceReal(insurance.sellingPrice, insurance.name)}>
          {insurance.quantity} {insurance.name} {warrantyMonths(insurance)} meses
        </Row>
      </View>
    ))}
  </View>
);

const Row = ({ value, children }: { value: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text style={styles.name}>{children}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

const sizes = fontSizes.cartResume;

const ROW_HEIGHT = 26;
const TOTAL_HEIGHT = 48;

const styles = StyleSheet.create({
  card: { gap: 12, marginTop: 15, padding: 16, backgroundColor: colors.white },
  title: { fontFamily: fonts.bold, fontSize: sizes.title },
  product: { gap: 6 },
  insurance: { flexDirection: 'row', gap: 4 },
  arrow: { marginTop: 2 },
  row: { flex: 1, flexDirection: 'row', gap: 16 },
  name: { flex: 1, color: colors.blackGray, fontSize: sizes.text, lineHeight: 20 },
  value: {
    color: colors.blackGray,
    fontFamily: fonts.semibold,
    fontSize: sizes.text,
    lineHeight: 20,
  },
  // Reserves the totals' height, so that nothing below moves when they appear.
  prices: { minHeight: 2 * ROW_HEIGHT + TOTAL_HEIGHT },
  withVoucher: { minHeight: 3 * ROW_HEIGHT + TOTAL_HEIGHT },
  hint: {
    marginVertical: 'auto',
    color: colors.blackGray,
    fontSize: sizes.text,
    textAlign: 'center',
  },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: TOTAL_HEIGHT,
    borderTopWidth: 1,
    borderColor: colors.grayLightBorder,
  },
  amount: {
    color: colors.greenBadgeColor,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.sectionTitle,
  },
});

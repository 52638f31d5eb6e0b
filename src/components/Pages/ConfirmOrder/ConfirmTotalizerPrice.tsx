/*
 * Turns an order's totalizers into labelled rows and moves the warranties out of the subtotal and
 * discount into a row of their own. A discount row is added when the totalizers have none, so a
 * voucher still shows.
 */
import { StyleSheet, View } from 'react-native';
import { fontSizes } from '@/theme/sizes';
import { priceLabels } from '@/utils/priceLabels';
import { Text } from '@/components/Shared/Text';
import type { Totalizer } from '@/services/checkout/orderForm';
import { colors } from '@/theme/colors';
import { formatPriceReal } from '@/utils/prices';

interface Props {
  totalizer?: Totalizer[];
  /** Cents; a discount is negative. */
  discountValue: number;
  /**
   * Cents: `price` is taken out of the subtotal, `diff` out of the discount, and `manualPrice` is
   * the amount displayed.
   */
  insurances: { price: number; manualPrice: number; diff: number };
}

/** The rows that make up an order's total. */
export function ConfirmTotalizerPrice({ totalizer = [], discountValue, insurances }: Props) {
  // The warranty difference sits in the discount as a positive amount. With a real discount of
  // -100 and a `diff` of 800, 700 comes in, 700 - 800 = -100, and the row shows 100 cents without
  // a sign.
  const discount = formatPriceReal(Math.abs(discountValue - insurances.diff));
  const valueOf = ({ id, value }: Totalizer) => {
    if (id === 'Items') return formatPriceReal(value - insurances.price);
    // The discount row ignores its totalizer's own value, because that lacks the voucher.
    return id === 'Shipping' ? formatPriceReal(value, 'frete') : discount;
  };
  return (
    <View style={styles.rows}>
      {totalizer.map((each) => (
        <Row key={each.id} label={priceLabels[each.name ?? '']} value={valueOf(each)} />
      ))}
      {!totalizer.some(({ id }) => id === 'Discounts') && (
        <Row label="Descontos" value={discount} />
      )}
      {insurances.manualPrice > 0 && (
        <Row label="Seguros" value={formatPriceReal(insurances.manualPrice)} />
      )}
    </View>
  );
}

/**
 * A name without a known label leaves the label blank but keeps the amount.
 */
const Row = ({ label, value }: { label?: string; value: string }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  rows: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1, color: colors.blackGray, textAlign: 'right' },
  value: { minWidth: '40%', paddingLeft: 8, fontSize: fontSizes.largeHeading, textAlign: 'right' },
});

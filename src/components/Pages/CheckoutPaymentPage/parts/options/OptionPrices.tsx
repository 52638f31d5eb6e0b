/*
 * Works out and draws the price lines of one payment option. The products supply the discount
 * clusters and cashback, the cart supplies the voucher, and the option supplies the total and
 * installments. A total fully covered by a voucher is handled first, then cards, then the wallet,
 * and the remaining groups share the last layout. Amounts are computed in cents and divided by 100
 * for `convertPriceForReal`.
 */
import { StyleSheet } from 'react-native';
import { CARD, PIX, WALLET } from '../../paymentOptions';
import type { PaidProduct } from '../../usePaidProducts';
import { parseDiscount } from './parseDiscount';
import { cashbackOf, discountClusters, installmentsTotal, paymentDiscount } from './paymentBases';
import { Text } from '@/components/Shared/Text';
import { insuranceTotals } from '@/contexts/Cart/warranties';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { formatDue, voucherValue } from '@/contexts/Payment/voucher';
import type { PaymentOption } from '@/services/checkout/orderForm';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import {
  BOLETO_CODE,
  CARTAO_DESCONTO_CODE,
  convertPriceForReal,
  formatPriceReal,
  PIX_CODE,
} from '@/utils/prices';

interface Props {
  option: PaymentOption;
  products: PaidProduct[];
  /** A voucher is applied, which hides the discount and cashback lines. */
  giftCard: boolean;
  maxInstallments: number;
  /** The wallet's maximum cashback, in reais. */
  cashbackCap?: number;
}

/** A cluster that marks the products with a discount for cards. */
const CARD_DISCOUNT = '155';

/** An option's total and discount. */
export function OptionPrices(props: Props) {
  const { option, products, giftCard, maxInstallments, cashbackCap } = props;
  const cartItems = useCartProducts((cart) => cart.cartItems) ?? {};
  const voucher = useCartProducts((cart) => voucherValue(cart.giftCard));
  // The defaults let an incomplete option render: a missing total counts as 0 and a missing
  // installment count as a single payment.
  const { group, value = 0, installments = 1, installmentOptions = [] } = option;
  const discounts = discountClusters(products);

  // Reads the percentage from the cluster for this payment method and turns it into label text.
  // The voucher's value is added back first, so with 8000 left to pay and a voucher of 2000 the
  // discount is based on 10000. A result of 1000 cents is then formatted as 10 reais.
  const saving = (code: string, prefix: string) => {
    const percent = parseDiscount(discounts[code], prefix);
    const cents = paymentDiscount(value + voucher, percent, cartItems, insuranceTotals());
    return { percent, text: `${percent}% (${convertPriceForReal(cents / 100)})` };
  };
  const total = <Text style={styles.total}>Total {formatPriceReal(value)}</Text>;

  // Comes before the group checks, so a fully covered order reads the same for each payment
  // method. A zero total without a voucher continues to the normal layouts.
  if (giftCard && value === 0) {
    return (
      <>
        <Text style={styles.small}>Coberto pelo vale presente</Text>
        <Text style={styles.total}>Total {formatDue(0)}</Text>
      </>
    );
  }

  // With several installments chosen, the small line gives the value of the last installment
  // option. With a single payment it gives the installment total as the alternative. The discount
  // line also needs a single payment and a product in the card cluster.
  if (group === CARD) {
    const { percent, text } = saving(CARTAO_DESCONTO_CODE, 'cartaodesconto');
    return (
      <>
        {total}
        <Text style={styles.small}>
          {installments > 1
            ? `em até ${maxInstallments}x sem juros de ${formatPriceReal(installmentOptions.at(-1)?.value)}`
            : `ou ${formatPriceReal(installmentsTotal(option))}\nem até ${maxInstallments}x sem juros`}
        </Text>
        {CARD_DISCOUNT in discounts && installments === 1 && (
          <Text style={styles.cardDiscount}>Desconto {percent > 0 && text}</Text>
        )}
      </>
    );
  }

  if (group === WALLET) {
    const { percent, cents } = cashbackOf(products);
    // The cap is in reais, so the cents are converted before comparing. With 2500 cents and a cap
    // of 20, 25 exceeds 20 and the cashback shown is 20. Without a cap, or when exactly at it, the
    // full amount stands.
    const isCapped = cashbackCap !== undefined && cents / 100 > cashbackCap;
    const amount = convertPriceForReal(isCapped ? cashbackCap : cents / 100);
    // The percentage is left out once the cap applies, because the reduced amount no longer
    // corresponds to it.
    return (
      <>
        {!giftCard && cents > 0 && (
          <Text style={styles.saving}>
            {percent && !isCapped ? `${percent}% (${amount})` : amount}
            <Text family={fonts.bold}> de cashback</Text>
          </Text>
        )}
        {total}
      </>
    );
  }

  // Any group other than PIX that gets this far uses the boleto discount.
  const { percent, text } = group === PIX ? saving(PIX_CODE, 'pix') : saving(BOLETO_CODE, 'boleto');
  return (
    <>
      <Text style={styles.small}>À vista</Text>
      {!giftCard && percent > 0 && (
        <Text style={styles.saving}>
          {text}
          <Text family={fonts.bold}> de desconto</Text>
        </Text>
      )}
      {total}
    </>
  );
}

/**
 * `as const` keeps `textAlign` as the literal "right". Widened to a plain string, it would not fit
 * the style type.
 */
const line = { fontSize: fontSizes.fixed.smallText, lineHeight: 18, textAlign: 'right' } as const;

const styles = StyleSheet.create({
  total: {
    color: colors.greenBadgeColor,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.subtitle,
    lineHeight: 20,
    textAlign: 'right',
  },
  small: { ...line, color: colors.blackGray },
  saving: line,
  cardDiscount: { ...line, color: '#A84E00', fontFamily: fonts.semibold },
});

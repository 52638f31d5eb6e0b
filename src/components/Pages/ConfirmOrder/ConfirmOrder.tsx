/*
 * Shows the order before it is placed: its lines, the delivery time and the totals, with the
 * button that starts the checkout. The order comes from `useConfirmOrder` and the gift card from
 * the cart context. Warranties are split from the goods: they get no line of their own but are
 * handed to each `OrderLine` and appear again in the totals. The final amount is the cart's total
 * less the voucher, not a sum of the rows displayed above it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ConfirmTotalizerPrice } from './ConfirmTotalizerPrice';
import { OrderLine } from './OrderLine';
import { HeaderPaymentTitle } from '@/components/Shared/HeaderPaymentTitle';
import { Loader } from '@/components/Shared/Loader';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { TextBold } from '@/components/Shared/TextBold';
import { getTotalCart } from '@/contexts/Cart/currentCart';
import { isWarranty } from '@/contexts/Cart/lineRules';
import { insuranceTotals } from '@/contexts/Cart/warranties';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { useConfirmOrder } from '@/contexts/Payment/useConfirmOrder';
import { lessVoucher, voucherValue } from '@/contexts/Payment/voucher';
import { lineIdOf } from '@/services/checkout/orderForm';
import { colors } from '@/theme/colors';
import { fontSizes, lengths } from '@/theme/sizes';
import { formatPriceReal } from '@/utils/prices';

/** A summary of the order with the button that places it. */
export function ConfirmOrder() {
  const { cartItems, data, productsDetails, sumAmount, findDeadlineBySelected, handleCheckout } =
    useConfirmOrder();
  // Must stay above the early return, because React needs the same hooks in the same order on each
  // render.
  const giftCard = useCartProducts((cart) => cart.giftCard);
  if (!data) return <Loader />;

  // The defaults let an order without items or totalizers render as an empty summary.
  const { items = [], totalizers = [] } = cartItems;
  // Cents, negative for a discount, and 0 when the order has no such totalizer. The voucher's
  // value is subtracted further down to join it to the discounts: -100 with a voucher of 50
  // becomes -150, displayed as one amount of 150 cents.
  const totalDiscount = totalizers.find(({ id }) => id === 'Discounts')?.value ?? 0;
  // A line's key is its own id where it has one, with the item's id as the fallback. `record`
  // stays undefined while the product details are missing or hold no match, and `OrderLine`
  // accepts that.
  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      <View style={styles.block}>
        <HeaderPaymentTitle
          title="Resumo do pedido"
          icon="note-text-outline"
          size={40}
          color={colors.grayText}
        >
          <Text>
            {sumAmount} {sumAmount > 1 ? 'itens' : 'item'}
          </Text>
        </HeaderPaymentTitle>
        {items
          .filter((line) => !isWarranty(line))
          .map((line) => (
            <OrderLine
              key={lineIdOf(line) ?? line.id}
              line={line}
              record={productsDetails?.find(({ productId }) => productId === line.productId)}
              insuranceItems={items.filter(isWarranty)}
            />
          ))}
      </View>
      <View style={styles.block}>
        <Text style={styles.delivery}>
          Fornecido e entregue por Norv Store {'\n'}em até{' '}
          <TextBold>{findDeadlineBySelected()}</TextBold>
        </Text>
      </View>
      <View style={styles.block}>
        <Text accessibilityRole="header">
          <TextBold>Total</TextBold> do pedido
        </Text>
        <ConfirmTotalizerPrice
          totalizer={totalizers}
          insurances={insuranceTotals()}
          discountValue={totalDiscount - voucherValue(giftCard)}
        />
        <View style={styles.total}>
          <TextBold>Total</TextBold>
          <TextBold fontSize={fontSizes.sectionTitle}>
            {formatPriceReal(lessVoucher(getTotalCart(), giftCard))}
          </TextBold>
        </View>
        <NorvButton onPress={handleCheckout}>Finalizar compra</NorvButton>
      </View>
    </ScrollView>
  );
}

/**
 * `block` is the white panel that the three parts share; its top margin leaves the strip between
 * them.
 */
const styles = StyleSheet.create({
  block: { gap: 12, marginTop: 12, padding: 16, backgroundColor: colors.white },
  delivery: { lineHeight: lengths[22] },
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});

/*
 * Shows a ticket's order in two boxes, one for its number, date, invoice and payment, and one for
 * its items and amounts. `OrderBoxes` decides between loader, failure and content, so the inner
 * components can count on a loaded order. Both boxes take their texts from `orderTexts`, which
 * supplies the fallbacks for missing values.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { cardStyles, Field } from '../../parts/cardParts';
import { orderTexts } from '../orderTexts';
import { Box } from './Box';
import { Loader } from '@/components/Shared/Loader';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import type { CommerceOrder, OrderItem as Item } from '@/services/orders/orderRecords';
import type { Loaded } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const FAILED = 'Não foi possível carregar os detalhes do pedido. Tente novamente mais tarde.';

/** The ticket's order. Until it is loaded, a loader or the failure stands in its place. */
export function OrderBoxes({ data: order, isLoading, reload }: Loaded<CommerceOrder>) {
  // The order is tested before `isLoading`, so one already loaded stays on the screen during a
  // reload. Without an order, anything but loading counts as a failure and offers a retry.
  if (!order) {
    return (
      <Box title="Informações do pedido" bold="pedido">
        {isLoading ? <Loader /> : <LoadFailure text={FAILED} onRetry={() => void reload()} />}
      </Box>
    );
  }
  return (
    <>
      <OrderBox order={order} />
      <OrderItemsBox order={order} />
    </>
  );
}

/**
 * The fields share each row in a ratio of 3 to 2, which keeps the columns aligned from row to row.
 * `bold` splits the title: "Informações do " stays regular and "pedido" is bold.
 */
function OrderBox({ order }: { order: CommerceOrder }) {
  // `invoice` is undefined when the order has none, and the whole row is then left out. The date
  // inside that row is optional too, so an invoice may stand alone.
  const texts = orderTexts(order);
  return (
    <Box title="Informações do pedido" bold="pedido">
      <View style={cardStyles.row}>
        <Field flex={3} label="N° do pedido" value={texts.number} />
        <Field flex={2} label="Data do pedido" value={texts.date} />
      </View>
      {texts.invoice && (
        <View style={cardStyles.row}>
          <Field flex={3} label="N° da nota fiscal" value={texts.invoice} />
          {texts.invoiceDate && <Field flex={2} label="Emitida em" value={texts.invoiceDate} />}
        </View>
      )}
      <View style={cardStyles.divider} />
      <View style={cardStyles.row}>
        <Field flex={3} label="Forma de pagamento" value={texts.payment} />
        <Field flex={2} label="Parcelado em" value={texts.installments} />
      </View>
      <Field label="Cupom" value={texts.coupon} />
    </Box>
  );
}

/**
 * The items are keyed by position, so two equal lines of an order don't clash. Nothing in this
 * list reorders them.
 */
function OrderItemsBox({ order }: { order: CommerceOrder }) {
  const texts = orderTexts(order);
  // Every item is followed by a divider, the last one included, and that one separates the items
  // from the amounts.
  return (
    <Box title="Detalhes do pedido" bold="pedido">
      {order.items.map((item, at) => (
        <Fragment key={at}>
          <OrderItem {...item} />
          <View style={cardStyles.divider} />
        </Fragment>
      ))}
      <RightAlignedRow label="Subtotal:" amount={texts.subtotal} />
      <RightAlignedRow label="Descontos:" amount={texts.discounts} />
      <RightAlignedRow label="Frete:" amount={texts.shipping} />
      <View style={cardStyles.divider} />
      <RightAlignedRow label="Valor final:" amount={texts.total} />
    </Box>
  );
}

/**
 * A quantity that is missing or 0 is shown as 1, and one digit is padded: 3 becomes "03" while 12
 * stays "12". `Boolean` keeps an empty `imageUrl` from becoming a bare string inside a `View`,
 * which React Native rejects.
 */
const OrderItem = ({ name, quantity, imageUrl }: Item) => (
  <View style={[cardStyles.row, styles.item]}>
    {Boolean(imageUrl) && <Picture uri={imageUrl} width={60} height={60} />}
    <Field label="QTD" value={String(quantity || 1).padStart(2, '0')} />
    <Text style={[styles.bold, styles.name]}>{name}</Text>
  </View>
);

/**
 * The row is pushed to the right, and the amount has a minimum width with its text aligned right.
 * Labels of different lengths therefore end at the same place while the amounts fit in that width.
 */
const RightAlignedRow = ({ label, amount }: { label: string; amount: string }) => (
  <View style={[cardStyles.row, styles.amountRow]}>
    <Text color={colors.doveGray} size={fontSizes.fixed.text}>
      {label}
    </Text>
    <Text style={[styles.bold, styles.amount]}>{amount}</Text>
  </View>
);

const styles = StyleSheet.create({
  item: { alignItems: 'center' },
  bold: { color: colors.grayTitle, fontFamily: fonts.bold, fontSize: fontSizes.fixed.text },
  // Without `minWidth`, a browser lets a long part number run out of the card.
  name: { flex: 1, minWidth: 0 },
  amountRow: { justifyContent: 'flex-end' },
  amount: { minWidth: 92, textAlign: 'right' },
});

/*
 * Draws one order as a pressable card, and a placeholder with the same sections for the time
 * before the list is there. The number, total and date come from the list entry, while the items
 * and the invoice row come from the details, which may arrive later or not at all. The status is
 * taken from whichever of the two has one, so the card is usable from its first render and fills
 * up when the parent passes the details.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Bar, cardStyles, Field, FieldSkeleton, formatDay } from '../parts/cardParts';
import { Text } from '@/components/Shared/Text';
import type { CommerceOrder, OrderListEntry } from '@/services/orders/orderRecords';
import { getColor } from '@/services/orders/orderStatus';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { getLabel } from '@/utils/orderStatusLabels';
import { convertPriceForReal, formatPrice } from '@/utils/prices';

interface Props {
  /**
   * Enough to draw the card by itself. A missing total is shown as a price of 0.
   */
  entry: OrderListEntry;
  /** Absent until it has loaded. */
  details?: CommerceOrder;
  /**
   * Takes no argument, so the parent has to bind the order's id.
   */
  onPress(): void;
}

export function OrderCard({ entry, details, onPress }: Props) {
  // The details win over the list entry, and `||` also passes over empty strings. Without details,
  // an entry with status '' and description 'Faturado' gives 'Faturado', which then goes through
  // `getColor` and `getLabel`. If all three are empty, the status line is left out.
  const status = details?.status || entry.status || entry.statusDescription;
  // Only the first package counts. Without details or with an empty package list, both values are
  // undefined and the invoice row disappears. The row needs a key that is not blank as well as a
  // date.
  const { invoiceKey, issuanceDate } = details?.packageAttachment.packages[0] ?? {};
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [cardStyles.card, pressed && styles.pressed]}
    >
      <View style={styles.lines}>
        <Text color={colors.blackGray} size={fontSizes.fixed.subtitle}>
          Pedido Nº{' '}
          <Text color={colors.greenLime} family={fonts.bold}>
            {entry.orderId}
          </Text>
        </Text>
        {status ? (
          <Text color={colors.blackGray} size={fontSizes.fixed.text}>
            Status:{' '}
            <Text color={getColor(status)} family={fonts.semibold}>
              {details?.statusDescription || getLabel(status)}
            </Text>
          </Text>
        ) : null}
      </View>
      <View style={cardStyles.divider} />
      <View style={cardStyles.row}>
        <Field
          label="Valor"
          value={convertPriceForReal(formatPrice(entry.totalValue ?? 0))}
          flex={2}
        />
        <Field label="Data do pedido" value={formatDay(entry.creationDate)} flex={1.1} />
      </View>
      {invoiceKey?.trim() && issuanceDate ? (
        <View style={cardStyles.row}>
          <Field label="Nº da nota fiscal" value={invoiceKey} flex={2} />
          <Field label="Emitida em" value={formatDay(issuanceDate)} flex={1.1} />
        </View>
      ) : null}
      <View style={cardStyles.divider} />
      <View style={styles.lines}>
        <View style={styles.item}>
          <Field label="Itens" />
          <Field label="Quantidade" />
        </View>
        {details?.items.map(({ name, quantity }, at) => (
          <View key={at} style={styles.item}>
            <Text color={colors.blackGray} size={fontSizes.fixed.text} style={styles.name}>
              {name}
            </Text>
            <Text color={colors.blackGray} size={fontSizes.fixed.text} family={fonts.semibold}>
              {`${quantity}x`}
            </Text>
          </View>
        ))}
      </View>
    </Pressable>
  );
}

/**
 * Hidden from assistive technology, since the bars carry no information. It uses the same card,
 * row and divider styles as the real card, so changes to the card's sections should be repeated
 * here.
 */
export const OrderCardSkeleton = () => (
  <View aria-hidden style={cardStyles.card}>
    <Bar width="65%" height={18} />
    <Bar width="45%" />
    <View style={cardStyles.divider} />
    <View style={cardStyles.row}>
      <FieldSkeleton flex={2} />
      <FieldSkeleton flex={1} />
    </View>
    <View style={cardStyles.divider} />
    <View style={styles.item}>
      <Bar width="15%" height={11} />
      <Bar width="25%" height={11} />
    </View>
    <View style={styles.item}>
      <View style={[styles.name, styles.lines]}>
        <Bar width="85%" />
        <Bar width="60%" />
      </View>
      <Bar width={24} />
    </View>
  </View>
);

/**
 * `name`, `lines` and `item` are shared by the card and its placeholder, so a change affects both.
 */
const styles = StyleSheet.create({
  pressed: { opacity: 0.7 },
  lines: { gap: 6 },
  item: { flexDirection: 'row', justifyContent: 'space-between', gap: 24 },
  // Without `minWidth`, a browser lets a long part number run out of the card.
  name: { flex: 1, minWidth: 0 },
});

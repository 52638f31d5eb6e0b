/*
 * Shows an order notification and, once expanded, the timeline of its order. `orderTexts` supplies
 * the title and description, and the title in turn picks the icon when there is no picture.
 * Expanding the row and pressing the order number both report the entry as read to the parent, and
 * the new read state comes back through `entry`. Only the expansion is kept here.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { orderTexts, splitAtOrderNumbers } from '../inboxRows';
import { OrderTimeline } from './OrderTimeline';
import { rowStyles } from './rowStyles';
import { type Glyph, Icon } from '@/components/Shared/Icon';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import type { ProductNotification } from '@/services/notifications/inboxRecords';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { formatDateTime } from '@/utils/formatDateTime';

interface Props {
  entry: ProductNotification;
  onMarkAsRead(): void;
  /** Opens the order. */
  onPress(): void;
}

/** The row of an order. A tap expands its timeline; a tap on the order number opens the order. */
export function OrderNotificationItem({ entry, onMarkAsRead, onPress }: Props) {
  const [isExpanded, setIsExpanded] = useState(false);
  const { isRead, orderDetails } = entry;
  const { title, description } = orderTexts(entry);
  // An order without items and an empty image address both fall through to the entry's own image,
  // and then to the icon.
  const productImage = orderDetails?.items[0]?.imageUrl || entry.image;
  const timeline = orderDetails?.timeline ?? [];
  // Without a timeline the chevron is left out and a tap on the row does nothing, so pressing the
  // order number is the only way left to mark the entry read.
  const canExpand = timeline.length > 0;

  function handleToggleExpand() {
    // `isExpanded` still holds the state before the tap, so the mark is reported on opening and
    // not on closing.
    if (!isExpanded) onMarkAsRead();
    setIsExpanded(!isExpanded);
  }

  // The nested text takes the touch instead of the row around it, so `handleToggleExpand` does not
  // run and the mark has to be reported here as well.
  function handleOrderNumberPress() {
    onMarkAsRead();
    onPress();
  }

  // In the description, odd positions are order numbers and become pressable: "Pedido #15-01
  // enviado" splits into "Pedido ", "#15-01" and " enviado".
  return (
    <View testID="order-notification" style={[rowStyles.frame, !isRead && rowStyles.unread]}>
      {/* Keyboard and screen reader use the chevron, so that the order number stays reachable. */}
      <Pressable
        accessible={false}
        tabIndex={-1}
        style={({ pressed }) => [rowStyles.row, pressed && canExpand && rowStyles.pressed]}
        onPress={canExpand ? handleToggleExpand : undefined}
      >
        {productImage ? (
          <Picture uri={productImage} width={50} height={50} style={rowStyles.picture} />
        ) : (
          <View style={rowStyles.picture}>
            <Icon {...statusGlyph(title)} size={40} color={colors.greenLime} />
          </View>
        )}
        <View style={rowStyles.texts}>
          <Text
            accessibilityRole="header"
            aria-level={3}
            accessibilityLabel={isRead ? undefined : `Não lida: ${title}`}
            style={rowStyles.title}
          >
            {title}
          </Text>
          <Text style={rowStyles.description}>
            {splitAtOrderNumbers(description).map((segment, at) =>
              at % 2 ? (
                <Text key={at} style={styles.orderNumber} onPress={handleOrderNumberPress}>
                  {segment}
                </Text>
              ) : (
                segment
              ),
            )}
          </Text>
          <Text style={rowStyles.date}>{formatDateTime(entry.createdAt)}</Text>
        </View>
        {canExpand && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Andamento do pedido"
            aria-expanded={isExpanded}
            style={styles.chevron}
            onPress={handleToggleExpand}
          >
            <Icon
              set="feather"
              name={isExpanded ? 'chevron-up' : 'chevron-down'}
              color={colors.greenLime}
            />
          </Pressable>
        )}
      </Pressable>
      {isExpanded && canExpand && <OrderTimeline timeline={timeline} />}
    </View>
  );
}

/**
 * The order of the tests matters. "Saiu para entrega" must meet the truck test before the broader
 * "entrega", which would give it the map marker. "Estamos acompanhando sua entrega" does reach the
 * marker, and "Pedido cancelado" matches nothing and gets the package.
 */
function statusGlyph(title: string): Glyph {
  if (/pagamento|confirmado|prazo/i.test(title)) return { set: 'feather', name: 'credit-card' };
  if (/caminho|enviado|saiu para entrega/i.test(title)) return { set: 'feather', name: 'truck' };
  if (/entregue|entrega/i.test(title))
    return { set: 'community', name: 'map-marker-radius-outline' };
  return { set: 'feather', name: 'package' };
}

/**
 * The negative margin cancels the chevron's padding, so its touch area grows by 10 on each side
 * without taking more room in the row.
 */
const styles = StyleSheet.create({
  orderNumber: { color: colors.greenLime, fontFamily: fonts.bold },
  chevron: { alignSelf: 'flex-start', margin: -10, padding: 10 },
});

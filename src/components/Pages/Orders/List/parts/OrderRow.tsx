import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { formatOrderDate } from '../../orderFacts';
import { FooterLink, LINK_COLOR } from '../../parts/IconLink';
import { Divider, SECTION_PADDING } from '../../parts/Section';
import { Items, ItemsSkeleton } from './Items';
import { SensitiveView } from '@/analytics/sessionRecording';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';
import { Icon } from '@/components/Shared/Icon';
import { Shimmer } from '@/components/Shared/Shimmer';
import { Text } from '@/components/Shared/Text';
import type { AppNavigation } from '@/navigation/params';
import type { OrderListEntry } from '@/services/orders/orderRecords';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes, lengths } from '@/theme/sizes';

export const OrderRow = memo(function OrderRow({ item }: { item: OrderListEntry }) {
  const navigation = useNavigation<AppNavigation<'myRequestsList'>>();
  const { orderId } = item;
  const date = formatOrderDate(item.creationDate);
  const openOrderDetails = () => navigation.navigate('myRequestProduct', { orderId });
  return (
    <SensitiveView testID={`order-${orderId}`} style={styles.frame}>
      <View style={styles.header}>
        <Icon set="feather" name="file-text" size={20} color={colors.gray} />
        <Text style={[styles.label, styles.date]}>{date && `${date} - `}Pedido nº</Text>
        <Pressable
          accessibilityRole="link"
          accessibilityLabel={`Detalhes do pedido ${orderId}`}
          onPress={openOrderDetails}
          style={styles.number}
        >
          <Text style={[styles.label, { color: LINK_COLOR }]}>{orderId}</Text>
        </Pressable>
      </View>
      <Divider />
      <View style={styles.content}>
        <ErrorBoundary section="orderCard" fallback={null} resetKey={item}>
          <Items item={item} />
        </ErrorBoundary>
      </View>
      <Divider />
      <FooterLink text="Detalhes da Compra" onPress={openOrderDetails} />
    </SensitiveView>
  );
});

export const OrderRowSkeleton = () => (
  <View style={styles.frame}>
    <View style={styles.header} />
    <Divider />
    <ItemsSkeleton />
    <Divider />
    <Shimmer width={140} height={14} style={styles.footerBar} />
  </View>
);

const styles = StyleSheet.create({
  frame: {
    minHeight: lengths[200],
    marginVertical: 8,
    borderWidth: 1,
    borderColor: colors.lightColor,
    borderRadius: lengths[15],
  },
  header: {
    flexDirection: 'row',
    // With large text the number goes to a line of its own, whole.
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 4,
    minHeight: 46,
    paddingHorizontal: SECTION_PADDING,
  },
  // Capped, so that the date and the whole order number fit on one line in a tall window.
  label: {
    color: colors.tundora,
    fontFamily: fonts.semibold,
    fontSize: Math.min(fontSizes.smallText, fontSizes.fixed.mediumText),
  },
  date: { paddingVertical: 6 },
  number: { flexGrow: 1, justifyContent: 'center', minHeight: 46 },
  content: { flexGrow: 1, justifyContent: 'center' },
  footerBar: { alignSelf: 'center', marginVertical: 16 },
});

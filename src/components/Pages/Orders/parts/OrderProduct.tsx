/*
 * Lays out one product of an order as picture, quantity and name, with a shimmering placeholder of
 * the same structure. Both use the same row styles and picture size, so the columns keep their
 * place when the data arrives.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bold, SectionRow, TextRegular } from './Section';
import { Picture } from '@/components/Shared/Picture';
import { Shimmer } from '@/components/Shared/Shimmer';
import type { OrderItem } from '@/services/orders/orderRecords';
import { fontSizes, lengths } from '@/theme/sizes';

/**
 * Spread into both the picture and its placeholder; a size changed in only one of them would make
 * the row jump.
 */
const IMAGE = { width: lengths[70], height: lengths[90] };

/** An item of an order. `children` stand under its name. */
export const OrderProduct = ({ item, children }: { item: OrderItem; children: ReactNode }) => (
  <SectionRow style={styles.row}>
    <Picture uri={item.imageUrl} {...IMAGE} />
    <View style={styles.quantity}>
      <TextRegular size={fontSizes.note}>QTD</TextRegular>
      <Bold>{item.quantity}</Bold>
    </View>
    <View style={styles.name}>
      <Bold>{item.name}</Bold>
      {children}
    </View>
  </SectionRow>
);

export const OrderProductSkeleton = () => (
  <SectionRow style={styles.row}>
    <Shimmer {...IMAGE} />
    <View style={styles.quantity}>
      <Shimmer width={28} height={12} />
      <Shimmer width={16} height={14} />
    </View>
    <View style={styles.name}>
      <Shimmer height={14} />
      <Shimmer width="75%" height={14} />
    </View>
  </SectionRow>
);

/**
 * `flex: 1` gives the name the width left by the other two columns.
 */
const styles = StyleSheet.create({
  row: { gap: 12, paddingVertical: 8 },
  quantity: { alignItems: 'center', gap: 4 },
  name: { flex: 1, gap: 6 },
});

/*
 * Stands in for the order page with shimmering bars, both before the order loads and over the page
 * during an invoice download. It is built from the same Section parts and `StatusCard` as the real
 * page, so the order's number is readable at once and a change to those parts shows here too.
 */
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { OrderProductSkeleton } from '../../parts/OrderProduct';
import { Divider, Section, SectionBody, SectionRow } from '../../parts/Section';
import { StatusCard } from './StatusCard';
import { Shimmer } from '@/components/Shared/Shimmer';
import { colors } from '@/theme/colors';

/**
 * The width serves as the key, so the widths within one call must differ: two equal ones would
 * give React duplicate keys.
 */
const Bars = ({ widths }: { widths: DimensionValue[] }) => (
  <SectionBody style={styles.bars}>
    {widths.map((width) => (
      <Shimmer key={String(width)} width={width} height={14} />
    ))}
  </SectionBody>
);

/**
 * Mirrors a label and its amount, as in the totals of `ItemsCard`.
 */
const Pair = ({ left, right }: Record<'left' | 'right', DimensionValue>) => (
  <SectionRow>
    <Shimmer width={left} height={14} />
    <Shimmer width={right} height={14} />
  </SectionRow>
);

/** Covers its parent. */
export const MyOrderDetailsSkeleton = ({ orderId }: { orderId: string }) => (
  <View role="progressbar" aria-label="Carregando o pedido" style={styles.page}>
    <StatusCard orderId={orderId}>
      {[0, 1, 2].map((row) => (
        <SectionRow key={row} style={styles.step}>
          <Shimmer width={19} height={19} radius={10} />
          <View style={styles.stepText}>
            <Shimmer width="88%" height={14} />
            <Shimmer width="62%" height={12} />
          </View>
        </SectionRow>
      ))}
      <Divider />
      <Bars widths={['78%', '55%', '48%']} />
    </StatusCard>
    <Section header={<Shimmer width="42%" height={16} />}>
      <Bars widths={['52%', '68%', '74%', '38%']} />
    </Section>
    <Section header={<Shimmer width="46%" height={16} />}>
      <OrderProductSkeleton />
      <Divider />
      <Pair left="28%" right="22%" />
      <Pair left="32%" right="24%" />
      <Divider />
      <Pair left="24%" right="30%" />
    </Section>
    <Section header={<Shimmer width="50%" height={16} />}>
      <Bars widths={['64%']} />
    </Section>
    <Shimmer height={40} />
    <Shimmer height={40} />
  </View>
);

/**
 * The absolute position lets it cover the page without moving it. The opaque background hides what
 * lies beneath, and `overflow` cuts off the bars that don't fit a short screen, as nothing here
 * scrolls.
 */
const styles = StyleSheet.create({
  page: {
    ...StyleSheet.absoluteFill,
    gap: 12,
    padding: 12,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  bars: { gap: 8 },
  step: { paddingVertical: 8 },
  stepText: { flex: 1, gap: 4 },
});

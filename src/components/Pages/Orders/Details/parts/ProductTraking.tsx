/*
 * Draws an order's history as a vertical list of marks joined by a line. `timelineRows` supplies
 * the rows, oldest first, and `isTimelineOpen` decides whether a last row with the expected
 * arrival follows. Each row draws the line down to its successor, so the parent must tell it the
 * colour, or that nothing follows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatOrderDate } from '../../orderFacts';
import { IconLink } from '../../parts/IconLink';
import { SECTION_PADDING } from '../../parts/Section';
import { expectedArrival, INVOICE_ROW, isTimelineOpen, timelineRows } from '../timeline';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import type { CommerceOrder, OrderStatusFeedEntry } from '@/services/orders/orderRecords';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { getLabel } from '@/utils/orderStatusLabels';

const MARKS = {
  done: { name: 'check-circle', color: colors.primaryColor },
  cancelled: { name: 'close-circle', color: colors.dangerColor },
  open: { name: 'checkbox-blank-circle', color: colors.alto },
} as const;

const MARK_SIZE = 19;
const ROW_HEIGHT = 35;

interface Props {
  trackingData: OrderStatusFeedEntry[];
  order: CommerceOrder;
  openInvoice(): void;
}

/** The order's status timeline. */
export function ProductTraking({ trackingData, order, openInvoice }: Props) {
  // The ids serve as React keys. They stay distinct because the feed's states pass through a Map,
  // and the creation and delivery states are removed from it before their own rows are added.
  const rows = timelineRows(order, trackingData);
  const isOpen = isTimelineOpen(order, rows);
  // With three rows, the first two have primary-coloured lines. The third has a grey one down to
  // the arrival row if the timeline is open, and none if it is closed.
  const lastSegment = isOpen ? colors.alto : undefined;
  return (
    <View role="list" aria-label="Andamento do pedido" style={styles.timeline}>
      {rows.map(({ id, date }, at) => (
        <Row
          key={id}
          mark={id === 'canceled' ? 'cancelled' : 'done'}
          segmentColor={at < rows.length - 1 ? colors.primaryColor : lastSegment}
          date={formatOrderDate(date)}
          label={id === INVOICE_ROW ? undefined : getLabel(id)}
        >
          {id === INVOICE_ROW && (
            <IconLink
              role="button"
              text="Nota Fiscal Emitida"
              icon={{ set: 'feather', name: 'download' }}
              onPress={openInvoice}
            />
          )}
        </Row>
      ))}
      {isOpen && (
        <Row
          mark="open"
          date={formatOrderDate(expectedArrival(order))}
          label={<Text family={fonts.semibold}>Previsão de chegada</Text>}
        />
      )}
    </View>
  );
}

interface RowProps {
  mark: keyof typeof MARKS;
  /** Of the line down to the next row. Without it there is no line. */
  segmentColor?: string;
  date: string;
  label?: ReactNode;
  /** Rendered after the text. */
  children?: ReactNode;
}

/**
 * An empty date drops the ' - ' along with it, leaving just the label. The invoice row has no
 * label and puts its link in `children`, beside the text.
 */
const Row = ({ mark, segmentColor, date, label, children }: RowProps) => (
  <View role="listitem" testID={`timeline-${mark}`} style={styles.row}>
    {segmentColor && <View style={[styles.segment, { backgroundColor: segmentColor }]} />}
    <Icon set="community" {...MARKS[mark]} size={MARK_SIZE} style={styles.mark} />
    <Text color={colors.tundora} style={styles.text}>
      {date !== '' && <Text family={fonts.semibold}>{`${date} - `}</Text>}
      {label}
    </Text>
    {children}
  </View>
);

/**
 * (35 - 19) / 2 = 8, which centres the mark in a row of minimum height.
 */
const MARK_TOP = (ROW_HEIGHT - MARK_SIZE) / 2;
/** The drawn circle is smaller than its box by this on each side. */
const MARK_MARGIN = 2;

/**
 * The segment starts at 8 + 19 - 2 = 25, the lower edge of the drawn circle, and ends 10 below its
 * row, at the upper edge of the next circle. Being pinned at both ends, it grows with a row whose
 * label wraps. Its left offset of (19 - 3) / 2 = 8 centres it under the mark.
 */
const styles = StyleSheet.create({
  timeline: { padding: SECTION_PADDING },
  // A long label wraps, so the mark stands beside the first line.
  row: { flexDirection: 'row', alignItems: 'flex-start', minHeight: ROW_HEIGHT },
  mark: { marginTop: MARK_TOP, marginRight: 10 },
  text: { flexShrink: 1, paddingVertical: MARK_TOP },
  segment: {
    position: 'absolute',
    top: MARK_TOP + MARK_SIZE - MARK_MARGIN,
    bottom: -MARK_TOP - MARK_MARGIN,
    left: (MARK_SIZE - 3) / 2,
    width: 3,
  },
});

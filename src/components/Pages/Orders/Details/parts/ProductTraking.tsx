import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatOrderDate } from '../../orderFacts';
import { IconLink } from '../../parts/IconLink';
import { Bold, SECTION_PADDING, TextRegular } from '../../parts/Section';
import { expectedArrival, INVOICE_ROW, isTimelineOpen, timelineRows } from '../timeline';
import { Icon } from '@/components/Shared/Icon';
import type { CommerceOrder, OrderStatusFeedEntry } from '@/services/orderRecords';
import { colors } from '@/theme/colors';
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
  const rows = timelineRows(order, trackingData);
  const isOpen = isTimelineOpen(order, rows);
  const lastSegment = isOpen ? colors.alto : undefined;
  return (
    <View role="list" aria-label="Andamento do pedido" style={styles.timeline}>
      {rows.map(({ id, date }, at) => (
        <Row
          key={id}
          mark={id === 'canceled' ? 'cancelled' : 'done'}
          segmentColor={at < rows.length - 1 ? colors.primaryColor : lastSegment}
          date={formatOrderDate(date)}
        >
          {id === INVOICE_ROW ? (
            <IconLink
              role="button"
              text="Nota Fiscal Emitida"
              icon={{ set: 'feather', name: 'download' }}
              onPress={openInvoice}
            />
          ) : (
            <TextRegular color={colors.tundora}>{getLabel(id)}</TextRegular>
          )}
        </Row>
      ))}
      {isOpen && (
        <Row mark="open" date={formatOrderDate(expectedArrival(order))}>
          <Bold>Previsão de chegada</Bold>
        </Row>
      )}
    </View>
  );
}

interface RowProps {
  mark: keyof typeof MARKS;
  /** Of the line down to the next row. Without it there is no line. */
  segmentColor?: string;
  date: string;
  children: ReactNode;
}

const Row = ({ mark, segmentColor, date, children }: RowProps) => (
  <View role="listitem" testID={`timeline-${mark}`} style={styles.row}>
    {segmentColor && <View style={[styles.segment, { backgroundColor: segmentColor }]} />}
    <Icon set="community" {...MARKS[mark]} size={MARK_SIZE} style={styles.mark} />
    {date !== '' && <Bold>{`${date} - `}</Bold>}
    {children}
  </View>
);

const styles = StyleSheet.create({
  timeline: { padding: SECTION_PADDING },
  row: { flexDirection: 'row', alignItems: 'center', height: ROW_HEIGHT },
  mark: { marginRight: 10 },
  // The drawn circle is 2 points smaller than its box on each side.
  segment: {
    position: 'absolute',
    top: (ROW_HEIGHT + MARK_SIZE) / 2 - 2,
    left: (MARK_SIZE - 3) / 2,
    width: 3,
    height: ROW_HEIGHT - MARK_SIZE + 4,
  },
});

/*
 * Lists the steps of an order from top to bottom, each with a mark, its status and its date. A
 * failed step gets a red cross instead of a check, and a line joins each mark to the next.
 */
import { StyleSheet, View } from 'react-native';
import { rowStyles } from './rowStyles';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import type { OrderTimelineEntry } from '@/services/notifications/inboxRecords';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { formatDateTime } from '@/utils/formatDateTime';

export function OrderTimeline({ timeline }: { timeline: OrderTimelineEntry[] }) {
  // Drops steps whose date is the text JavaScript gives for an unreadable date. This must come
  // before the mapping, because the connector test counts visible steps: three entries with one
  // dropped leave two, and only the first gets a line.
  const steps = timeline.filter(({ date }) => date !== 'Invalid Date');
  return (
    <View style={styles.timeline}>
      {steps.map(({ status, date, isError }, at) => (
        <View key={at} style={styles.step}>
          <View style={styles.marks}>
            <Icon
              set="community"
              name={isError ? 'close-circle' : 'check-circle'}
              color={isError ? colors.dangerColor : colors.greenLime}
            />
            {at < steps.length - 1 && <View style={styles.connector} />}
          </View>
          <View style={styles.texts}>
            <Text
              size={fontSizes.fixed.text}
              family={fonts.semibold}
              color={isError ? colors.dangerColor : colors.grayTitle}
            >
              {status}
            </Text>
            <Text style={rowStyles.date}>{formatDateTime(date)}</Text>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The marks column is as wide as a row's picture, with the same gap and side padding, so the steps
 * line up with the texts above them.
 */
const styles = StyleSheet.create({
  timeline: { paddingHorizontal: 16, paddingBottom: 16 },
  step: { flexDirection: 'row', gap: 12 },
  marks: { width: 50, alignItems: 'center' },
  connector: { width: 2, height: 20, marginVertical: 2, backgroundColor: colors.grayBorder },
  texts: { flex: 1, paddingTop: 2 },
});

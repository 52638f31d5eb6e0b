import { StyleSheet, View } from 'react-native';
import { Shimmer } from '@/components/Shared/Shimmer';
import { colors } from '@/theme/colors';
import { lengths } from '@/theme/sizes';

const LINES = ['92%', '68%', '54%', '72%'] as const;

interface Props {
  count?: number;
  /** A single block, shown while a later page loads. */
  compact?: boolean;
}

/** Placeholder cards, shown while a listing loads. */
export function CategoryProductsSkeleton({ count = 3, compact = false }: Props) {
  if (compact)
    return <Shimmer height={lengths[120]} radius={8} style={styles.block} width="auto" />;
  return (
    <View testID="category-products-skeleton" style={styles.list}>
      {Array.from({ length: count }, (_, at) => (
        <View key={at} style={styles.card}>
          <View style={styles.row}>
            <Shimmer width={lengths[130]} height={lengths[130]} radius={8} />
            <View style={styles.lines}>
              {LINES.map((width) => (
                <Shimmer key={width} width={width} height={lengths[12]} />
              ))}
            </View>
          </View>
          <Shimmer height={lengths[40]} radius={8} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginHorizontal: 8, marginVertical: 16 },
  list: { alignItems: 'center', gap: 8, paddingHorizontal: 8, paddingVertical: 4 },
  card: { width: '98%', gap: 12, padding: 8, borderRadius: 8, backgroundColor: colors.white },
  row: { flexDirection: 'row', gap: 10 },
  lines: { flex: 1, gap: 12, paddingVertical: 8 },
});

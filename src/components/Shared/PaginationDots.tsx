import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';

interface Props {
  count: number;
  active: number;
  /** The colour of the other dots. */
  color?: string;
}

/** The dots below an AI carousel. The active one is wide and green. */
export const PaginationDots = ({
  count,
  active,
  color = colors.aiSuggestions.pagination.inactive,
}: Props) => (
  <View aria-hidden style={styles.dots}>
    {Array.from({ length: count }, (_, at) => (
      <View
        key={at}
        style={[styles.dot, at === active ? styles.active : { backgroundColor: color }]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  active: { width: 24, backgroundColor: colors.sushi },
});

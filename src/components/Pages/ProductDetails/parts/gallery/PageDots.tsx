import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';

interface Props {
  count: number;
  /** The page nearest to the scroll position. */
  current: number;
  onPress(page: number): void;
}

/** Pagination dots. Hidden from screen readers, which use the thumbnails instead. */
export const PageDots = ({ count, current, onPress }: Props) => (
  <View aria-hidden style={styles.dots}>
    {Array.from({ length: count }, (_, at) => (
      <Pressable key={at} tabIndex={-1} hitSlop={8} onPress={() => onPress(at)}>
        <View style={[styles.dot, at === current && styles.current]} />
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  dots: {
    height: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    marginTop: -10,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.doveGray },
  current: { width: 20, height: 10, borderRadius: 5, backgroundColor: colors.primaryColor },
});

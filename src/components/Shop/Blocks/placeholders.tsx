/*
 * Draws two shimmering cards side by side for each of two carousels, in a row that cuts off
 * whatever goes past its edge.
 */
import { StyleSheet, View } from 'react-native';
import { Shimmer } from '@/components/Shared/Shimmer';
import { lengths } from '@/theme/sizes';

export const HomeVideoCarouselSkeleton = () => (
  <View style={[styles.row, styles.videos]}>
    <Shimmer width={160} height={300} radius={16} />
    <Shimmer width={160} height={300} radius={16} />
  </View>
);

/**
 * At the default width the row needs 320 + 16 + 320 = 656, so on a narrower screen the second card
 * is cut, as in a carousel that scrolls.
 */
export const HomeAISuggestionsCardsSkeleton = ({ cardWidth = 320 }) => (
  <View style={[styles.row, styles.suggestions]}>
    <Shimmer width={cardWidth} height={lengths[420]} radius={20} />
    <Shimmer width={cardWidth} height={lengths[420]} radius={20} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', overflow: 'hidden' },
  videos: { gap: 12 },
  suggestions: { gap: 16 },
});

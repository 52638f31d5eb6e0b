/*
 * Draws shimmering bars in a fixed column: heading lines, a large block, a row of thumbnails and
 * two groups of lines with a band between them. It takes no props and keeps no state, so it can be
 * shown before there is product data. The scroll view carries the progress bar role and the label,
 * which tell a screen reader that the product is loading.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Shimmer } from '@/components/Shared/Shimmer';
import { colors } from '@/theme/colors';
import { lengths } from '@/theme/sizes';

/** The placeholder shown while the product loads. */
export const ProductDetailsSkeleton = () => (
  <ScrollView
    role="progressbar"
    aria-label="Carregando o produto"
    showsVerticalScrollIndicator={false}
    style={styles.page}
    contentContainerStyle={styles.content}
  >
    <View style={styles.header}>
      <Shimmer width="85%" height={lengths[18]} />
      <Shimmer width="62%" height={lengths[18]} />
      <Shimmer width="38%" height={lengths[12]} />
    </View>
    <Shimmer height={lengths[280]} radius={0} />
    <View style={styles.thumbnails}>
      {[1, 2, 3, 4].map((each) => (
        <Shimmer key={each} width={68} height={lengths[56]} radius={10} />
      ))}
    </View>
    <View style={styles.lines}>
      <Shimmer width="42%" height={lengths[28]} />
      <Shimmer width="68%" height={lengths[14]} />
      <Shimmer height={lengths[52]} radius={6} />
      <Shimmer height={lengths[52]} radius={6} style={styles.second} />
    </View>
    <View style={styles.band} />
    <View style={styles.lines}>
      <Shimmer width="48%" height={lengths[16]} />
      <Shimmer height={lengths[12]} />
      <Shimmer width="92%" height={lengths[12]} />
      <Shimmer width="78%" height={lengths[12]} />
    </View>
  </ScrollView>
);

/**
 * The four thumbnails take 4 * 68 + 3 * 8 + 2 * 20 = 336, so the row fits a screen 360 wide. A
 * specific side such as paddingBottom overrides the general padding.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: colors.white },
  content: { paddingBottom: 32 },
  header: { gap: 8, padding: 24, paddingBottom: 16 },
  thumbnails: { flexDirection: 'row', gap: 8, padding: 16, paddingHorizontal: 20 },
  lines: { gap: 12, paddingHorizontal: 20, paddingVertical: 16 },
  second: { opacity: 0.55 },
  band: { height: lengths[16], backgroundColor: colors.background },
});

import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import {
  NoReviewsYet,
  RatingAverage,
  ReviewsTitle,
  type TotalsProps,
} from '@/components/Shop/Reviews/totals';
import { useAnimatedPercent } from '@/components/Shop/Reviews/useAnimatedPercent';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

const BAR_DELAY_MS = 100;
const palette = colors.productEvaluation;

export const HeaderProduct = (props: TotalsProps) => (
  <View style={styles.header}>
    <ReviewsTitle />
    <TotalEvaluations {...props} />
  </View>
);

/** The average beside one bar per star value. */
function TotalEvaluations({ ratingList, rating }: TotalsProps) {
  if (!ratingList) return <NoReviewsYet />;
  return (
    <View style={styles.columns}>
      <RatingAverage ratingList={ratingList} rating={rating} />
      <View style={styles.bars}>
        {ratingList.map(({ Rate, PercentRating }, index) => {
          const percent = Number(PercentRating) || 0;
          return (
            <View key={index} style={styles.line}>
              <Text style={[styles.text, styles.rate]}>{Rate}</Text>
              <Icon set="material" name="star" size={14} color={palette.ratingBar} />
              <RatingBar percent={percent} index={index} />
              <Text style={[styles.text, styles.percent]}>{`${Math.round(percent)}%`}</Text>
            </View>
          );
        })}
      </View>
    </View>
  );
}

function RatingBar({ percent, index }: { percent: number; index: number }) {
  const shown = useAnimatedPercent(percent, index * BAR_DELAY_MS);
  return (
    <View style={styles.track}>
      <View style={[styles.fill, { width: `${shown}%` }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 12, padding: 16, paddingBottom: 20 },
  columns: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  bars: { flex: 1 },
  line: { height: 25, flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { color: palette.text, fontSize: fontSizes.fixed.smallText, textAlign: 'right' },
  rate: { minWidth: 10 },
  percent: { minWidth: 36 },
  track: {
    flex: 1,
    height: 8,
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: palette.backgroundBar,
  },
  fill: { height: '100%', borderRadius: 4, backgroundColor: palette.ratingBar },
});

import { StyleSheet, View } from 'react-native';
import {
  LoaderContainer,
  NoReviewsYet,
  RatingAverage,
  ReviewsTitle,
  type TotalsProps,
} from '../totals';
import { useAnimatedPercent } from '../useAnimatedPercent';
import type { VozClienteReview } from '../vozClienteReviews';
import { recommendShare } from './recommendShare';
import { Circle, Svg } from '@/components/Shared/Svg';
import { Text } from '@/components/Shared/Text';
import type { ReviewFilter } from '@/services/reviews/reviews';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props extends TotalsProps {
  isLoading: boolean;
  reviews: VozClienteReview[];
  filters?: ReviewFilter[];
}

const RECOMMEND_CIRCLE_SIZE = 80;
const RECOMMEND_CIRCLE_STROKE_WIDTH = 4;
const CENTER = RECOMMEND_CIRCLE_SIZE / 2;
const RADIUS = (RECOMMEND_CIRCLE_SIZE - RECOMMEND_CIRCLE_STROKE_WIDTH) / 2;
const LENGTH = 2 * Math.PI * RADIUS;

export const HeaderProduct = (props: Props) => (
  <View style={styles.header}>
    <TotalEvaluations {...props} />
  </View>
);

function TotalEvaluations({ isLoading, reviews, filters, ...totals }: Props) {
  if (isLoading) return <LoaderContainer />;
  if (!totals.ratingList) return <NoReviewsYet />;
  const share = recommendShare(filters, reviews);
  return (
    <>
      <ReviewsTitle />
      <View style={styles.row}>
        <RatingAverage {...totals} />
        {share !== undefined && (
          <View style={styles.share}>
            <View style={styles.ringBox}>
              <RecommendRing percent={share} />
              <Text style={styles.percent}>{`${share}%`}</Text>
            </View>
            <Text style={styles.label}>Dos clientes recomendam esse produto</Text>
          </View>
        )}
      </View>
    </>
  );
}

function RecommendRing({ percent }: { percent: number }) {
  const shown = useAnimatedPercent(percent);
  return (
    <Svg aria-hidden width={RECOMMEND_CIRCLE_SIZE} height={RECOMMEND_CIRCLE_SIZE}>
      <Circle
        cx={CENTER}
        cy={CENTER}
        r={RADIUS}
        fill="none"
        stroke={colors.productEvaluation.ratingBar}
        strokeWidth={RECOMMEND_CIRCLE_STROKE_WIDTH}
        strokeLinecap="round"
        strokeDasharray={`${LENGTH} ${LENGTH}`}
        strokeDashoffset={LENGTH * (1 - shown / 100)}
        transform={`rotate(-90 ${CENTER} ${CENTER})`}
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  header: { gap: 12, paddingHorizontal: 16, paddingVertical: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 40 },
  share: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  ringBox: { alignItems: 'center', justifyContent: 'center' },
  percent: {
    position: 'absolute',
    color: colors.voiceOfCustomer.recommendPercent,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.largeTitle,
  },
  label: {
    flex: 1,
    color: colors.voiceOfCustomer.recommendLabel,
    fontSize: fontSizes.fixed.smallText,
  },
});

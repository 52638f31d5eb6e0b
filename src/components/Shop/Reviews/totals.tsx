/*
 * Provides the separate pieces of a ratings header: the title, the average with its stars, the
 * text for a product without reviews and the loader. They share styles but no state, and the
 * caller chooses which to show. Only `RatingAverage` computes anything, from the histogram rows
 * and a fallback rating.
 */
import { StyleSheet, View } from 'react-native';
import { Loader } from '@/components/Shared/Loader';
import { ReviewStars } from '@/components/Shared/ReviewStars';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { type RatingHistogramRow, resolveProductRating } from '@/utils/ratings';

export interface TotalsProps {
  ratingList?: RatingHistogramRow[];
  /** Used when the histogram has no counts. */
  rating?: number | string;
}

const STAR_SIZE = 16;
const STAR_SPACING = 2;
const palette = colors.productEvaluation;

export const ReviewsTitle = () => (
  <Text accessibilityRole="header" style={styles.title}>
    Avaliações
  </Text>
);

/** The average, its stars and the number of reviews. */
export function RatingAverage({ ratingList, rating }: TotalsProps) {
  const average = resolveProductRating(rating, ratingList);
  // The total is read from the first row alone and not summed over the rows. A missing list, an
  // empty one or an unreadable total gives 0.
  const count = Number(ratingList?.[0]?.TotalReviews) || 0;
  // An average of 0 hides the number but keeps the stars and the count. The stars are rounded to
  // whole ones, so 4.6 is written as 4.6 beside five stars. Only a count of 1 takes the singular;
  // 0 reads "0 avaliações".
  return (
    <View style={styles.average}>
      {average > 0 && <Text style={styles.number}>{average.toFixed(1)}</Text>}
      <ReviewStars
        Rating={Math.round(average)}
        size={STAR_SIZE}
        starColor={palette.ratingBar}
        starStyle={styles.star}
      />
      <Text style={styles.count}>{`${count} ${count === 1 ? 'avaliação' : 'avaliações'}`}</Text>
    </View>
  );
}

export const NoReviewsYet = () => (
  <View>
    <Text style={styles.none}>Ainda não foram feitas avaliações para</Text>
    <Text style={styles.none}>este produto, o que acha de deixar uma?</Text>
  </View>
);

export const LoaderContainer = () => (
  <View style={styles.loader}>
    <Loader />
  </View>
);

const styles = StyleSheet.create({
  title: { fontFamily: fonts.bold, fontSize: fontSizes.fixed.sectionTitle },
  average: { maxWidth: '42%', gap: 4 },
  number: { fontFamily: fonts.heading, fontSize: fontSizes.fixed.hugeDisplay, lineHeight: 52 },
  star: { marginRight: STAR_SPACING },
  count: { color: palette.text, fontSize: fontSizes.fixed.smallText },
  none: { color: palette.text, fontSize: fontSizes.fixed.text, textAlign: 'center' },
  loader: { minHeight: 80 },
});

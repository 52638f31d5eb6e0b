import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from './Icon';
import { Text } from './Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';
import { normalizeProductRating } from '@/utils/ratings';

interface Props {
  /** Out of 5, 10 or 100. */
  Rating?: number | string | null;
  size?: number;
  starColor?: string;
  textColor?: string;
  TotalRatings?: number | string | null;
  /** Replaces the number of ratings. */
  children?: ReactNode;
  ratingContainerStyle?: StyleProp<ViewStyle>;
  starStyle?: StyleProp<ViewStyle>;
}

/** Five stars, filled up to the rating rounded down. */
export function ReviewStars({
  Rating,
  size = 13,
  starColor = colors.starRating,
  textColor = colors.grayText,
  TotalRatings,
  children,
  ratingContainerStyle,
  starStyle = styles.star,
}: Props) {
  const rating = normalizeProductRating(Rating);
  return (
    <View style={[styles.row, ratingContainerStyle]}>
      <View
        role="img"
        aria-label={`${rating.toLocaleString('pt-BR', { maximumFractionDigits: 1 })} de 5 estrelas`}
        style={styles.row}
      >
        {[1, 2, 3, 4, 5].map((star) => {
          const isFilled = rating >= star;
          return (
            <Icon
              key={star}
              set="material"
              name={isFilled ? 'star' : 'star-border'}
              size={size}
              color={isFilled ? starColor : colors.starRatingEmpty}
              style={starStyle}
            />
          );
        })}
      </View>
      {children ??
        ((TotalRatings ?? '') !== '' && (
          <Text size={fontSizes.reviewStarsText} color={textColor} style={styles.total}>
            {TotalRatings}
          </Text>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  star: { marginHorizontal: 2 },
  total: { marginLeft: 2 },
});

/*
 * Draws one store review as a card, and a row of placeholder cards to show while reviews load.
 * Both build on the same card, header, star and body styles, so the layout shifts little when the
 * reviews take over. The caller sets the card width for both, and the exported `SPACING` lets it
 * match its own gaps to the padding of the cards.
 */
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { BlockPlaceholder } from '../BlockPlaceholder';
import { reviewAge } from './reviewAge';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import type { StoreReview } from '@/services/ai/storeReviews';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes, lengths } from '@/theme/sizes';

export const SPACING = lengths[16];
const AVATAR = lengths[32];
const STAR = lengths[12];
const MAX_STARS = 5;

/**
 * The numbers from 0 to `length` - 1, used as keys for repeated elements: `repeat(3)` gives [0, 1,
 * 2].
 */
const repeat = (length: number) => Array.from({ length }, (_, at) => at);

interface Props {
  review: StoreReview;
  width: number;
  theme?: string;
}

export function ReviewCard({
  review: { reviewer_name, rating, date, review },
  width,
  theme,
}: Props) {
  const isDark = theme === 'dark';
  // Serves the texts and also the disc behind the avatar, which is why the person icon on that
  // disc needs a different colour in each theme.
  const color = isDark ? colors.white : colors.grayTitle;
  // Rounds down and caps at five: 4.8 gives 4 stars, and 7 gives 5. An unreadable rating gives
  // NaN, which fails the `stars > 0` test below just as zero and negative numbers do, so the star
  // row is left out.
  const stars = Math.min(MAX_STARS, Math.floor(Number(rating)));
  return (
    // Focusable, so that a keyboard can scroll the row.
    <View tabIndex={0} style={[styles.card, styles.raised, isDark && styles.dark, { width }]}>
      <View style={styles.header}>
        <View style={[styles.avatar, { backgroundColor: color }]}>
          <Icon
            set="material"
            name="person"
            size={lengths[11]}
            color={isDark ? colors.gray : colors.white}
          />
        </View>
        <View style={styles.author}>
          <Text numberOfLines={1} color={color} family={fonts.semibold}>
            {reviewer_name}
          </Text>
          {stars > 0 && (
            <View
              accessible
              role="img"
              aria-label={`Nota ${stars} de ${MAX_STARS}`}
              style={styles.stars}
            >
              {repeat(stars).map((at) => (
                <Icon
                  key={at}
                  set="material"
                  name="star"
                  size={STAR}
                  color={colors.productEvaluation.ratingBar}
                />
              ))}
            </View>
          )}
        </View>
        <Text color={color} size={fontSizes.reviewStarsText}>
          {reviewAge(date)}
        </Text>
      </View>
      <View style={styles.body}>
        <Text color={color} style={styles.text}>
          {review}
        </Text>
      </View>
    </View>
  );
}

interface SkeletonProps {
  cardWidth: number;
  theme?: string;
  count?: number;
}

/**
 * Mirrors the parts of a real card with a block for the avatar, the name, each star, the date and
 * three lines of text. The row hides its overflow and does not scroll, so cards past its edge are
 * cut off.
 */
export function ClientReviewsSkeleton({ cardWidth, theme, count = 3 }: SkeletonProps) {
  // A plain function that returns one block, not a component. The height defaults to that of a
  // star. `key` matters only where the calls come from a list, as with the five stars; the other
  // blocks have fixed places.
  const shape = (width: DimensionValue, height = STAR, radius = lengths[4], key?: number) => (
    <BlockPlaceholder key={key} theme={theme} width={width} height={height} radius={radius} />
  );
  return (
    <View style={styles.skeleton}>
      {repeat(count).map((card) => (
        <View
          key={card}
          style={[styles.card, theme === 'dark' && styles.dark, { width: cardWidth }]}
        >
          <View style={styles.header}>
            {shape(AVATAR, AVATAR, AVATAR / 2)}
            <View style={styles.author}>
              {shape(lengths[96], lengths[14])}
              <View style={styles.stars}>
                {repeat(MAX_STARS).map((at) => shape(STAR, STAR, lengths[3], at))}
              </View>
            </View>
            {shape(lengths[56])}
          </View>
          <View style={styles.body}>
            {shape('100%')}
            {shape('100%')}
            {shape('92%')}
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * `raised` is kept apart from `card` so that the skeleton can use the card without its shadow.
 * `dark` has to come after `card` in a style list, because the later border and background colours
 * win.
 */
const styles = StyleSheet.create({
  skeleton: { flexDirection: 'row', gap: SPACING, padding: SPACING, overflow: 'hidden' },
  card: {
    gap: SPACING,
    padding: SPACING,
    borderWidth: 1,
    borderRadius: SPACING,
    borderColor: colors.grayLightBorder,
    backgroundColor: colors.white,
  },
  raised: { boxShadow: '0 2px 6px rgba(0, 0, 0, 0.08)' },
  dark: {
    borderColor: colors.clientReviews.darkCardBorder,
    backgroundColor: colors.clientReviews.darkCardBackground,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: lengths[8] },
  avatar: {
    width: AVATAR,
    height: AVATAR,
    borderRadius: AVATAR / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  author: { flex: 1, gap: lengths[4] },
  stars: { flexDirection: 'row', gap: lengths[1.5] },
  body: { flexGrow: 1, justifyContent: 'center', gap: lengths[8] },
  text: { textAlign: 'center' },
});

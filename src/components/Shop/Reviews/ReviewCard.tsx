import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { GREEN_TEXT } from '../ProductCard/cardColors';
import { PhotoStrip } from './PhotoGallery';
import type { ReviewCardData } from './reviewCardData';
import { Icon } from '@/components/Shared/Icon';
import { ReviewStars } from '@/components/Shared/ReviewStars';
import { Text } from '@/components/Shared/Text';
import { TextBold } from '@/components/Shared/TextBold';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { relativeDate } from '@/utils/relativeDate';

interface Props {
  review: ReviewCardData;
  isVoted?: boolean;
  isVoting?: boolean;
  onVote(): void;
}

const palette = colors.productEvaluation;

export function ReviewCard(props: Props) {
  const { reviewId, authorName, date, rating, title, text, photos, recommends } = props.review;
  return (
    <View role="article" style={styles.card}>
      <View style={[styles.inset, styles.header]}>
        <View style={styles.avatar}>
          <Icon set="feather" name="user" size={18} color={colors.white} />
        </View>
        <View style={styles.author}>
          <View style={styles.nameLine}>
            <Text numberOfLines={1} style={styles.name}>
              {authorName}
            </Text>
            <Text style={styles.date}>{relativeDate(date)}</Text>
          </View>
          <ReviewStars
            Rating={rating}
            size={12}
            starColor={palette.ratingBar}
            starStyle={styles.star}
          />
        </View>
        {reviewId ? <UsefulButton {...props} /> : null}
      </View>
      <View style={[styles.inset, styles.body]}>
        {title ? <Text style={[styles.text, styles.title]}>{title}</Text> : null}
        <Text style={styles.text}>{text}</Text>
      </View>
      <PhotoStrip label={`Fotos de ${authorName}`} urls={photos} width={88} height={88} gap={8} />
      {recommends ? (
        <Text style={[styles.inset, styles.recommends]}>
          Recomendaria a um amigo? <TextBold>{recommends}</TextBold>
        </Text>
      ) : null}
    </View>
  );
}

function UsefulButton({ review, isVoted = false, isVoting = false, onVote }: Props) {
  const isDisabled = isVoted || isVoting;
  return (
    <Pressable
      accessibilityRole="button"
      aria-disabled={isDisabled}
      disabled={isDisabled}
      hitSlop={8}
      onPress={onVote}
      style={({ pressed }) => [styles.useful, (pressed || isVoted) && styles.voted]}
    >
      {isVoting ? (
        <ActivityIndicator accessibilityLabel="Enviando" size="small" color={colors.greenLime} />
      ) : (
        <Icon set="feather" name="thumbs-up" size={14} color={GREEN_TEXT} />
      )}
      <Text style={styles.usefulLabel}>{review.likes > 0 ? `Útil (${review.likes})` : 'Útil'}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, paddingVertical: 16, borderBottomWidth: 1, borderColor: palette.border },
  inset: { paddingHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  avatar: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.cloudy,
  },
  author: { flex: 1, gap: 2 },
  nameLine: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  name: { flexShrink: 1, fontFamily: fonts.semibold, fontSize: fontSizes.fixed.text },
  date: { flexShrink: 0, color: palette.text, fontSize: fontSizes.fixed.caption },
  star: { marginRight: 2 },
  body: { gap: 4 },
  text: { color: palette.reviewText, fontSize: fontSizes.fixed.text, lineHeight: 20 },
  title: { fontFamily: fonts.bold },
  recommends: { color: palette.text, fontSize: fontSizes.fixed.smallText },
  useful: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.greenLime,
    borderRadius: 16,
  },
  voted: { backgroundColor: colors.lightGreen },
  usefulLabel: {
    color: GREEN_TEXT,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.smallText,
  },
});

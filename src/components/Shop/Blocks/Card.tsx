/*
 * Renders content cards below one another, sized to the window. It returns a bare array without a
 * wrapper, so the parent lays the cards out, and missing or empty contents render nothing.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import type { BlockOf } from '@/services/content/contentBlocks';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  contents?: BlockOf<'content_cards'>['items'];
  theme?: string;
}

/**
 * Used for the card's margin and for the picture's width, which must agree or the picture would
 * not fill the card.
 */
const SIDE = 16;
/**
 * The card doesn't clip its content, so the picture rounds its own upper corners with the same
 * radius.
 */
const RADIUS = 16;

/** A column of cards, each a picture, a tag, a title and a description. */
export function Card({ theme, contents = [] }: Props) {
  // A window of 390 gives a width of 358 and, at 16:9, a picture height of about 201.
  const width = useWindowDimensions().width - 2 * SIDE;
  const isDark = theme === 'dark';
  const color = isDark ? colors.white : colors.grayTitle;
  return contents.map(({ imageUrl, tag, title, description }, at) => (
    <View key={at} style={[styles.card, isDark && styles.dark]}>
      <Picture
        uri={imageUrl}
        width={width}
        height={(width * 9) / 16}
        fit="cover"
        style={styles.picture}
      />
      <View style={styles.texts}>
        <View style={styles.tag}>
          <Text size={fontSizes.fixed.caption} color={colors.white}>
            {tag}
          </Text>
        </View>
        <Text family={fonts.bold} size={fontSizes.button} color={color}>
          {title}
        </Text>
        <Text color={color}>{description}</Text>
      </View>
    </View>
  ));
}

/**
 * The dark style comes later in the style array, so it replaces both the background and the
 * shadow.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: SIDE,
    marginBottom: 16,
    borderRadius: RADIUS,
    backgroundColor: colors.white,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.2)',
  },
  dark: { backgroundColor: colors.black, boxShadow: `0 1px 6px ${colors.greenLime}` },
  picture: { borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  texts: { alignItems: 'flex-start', gap: 16, padding: 16 },
  tag: {
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: colors.blueDark,
  },
});

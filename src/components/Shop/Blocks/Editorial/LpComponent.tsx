/*
 * Lays out a card in a light or a dark colour scheme. The styles for the HTML tags are built once,
 * when the module loads: the dark set is derived from the light one by turning each colour white,
 * so a new tag needs an entry only in TAGS. On each render the theme picks one of the two sets.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { textOn } from './textOn';
import { Html } from '@/components/Shared/Html';
import type { HtmlStyles } from '@/components/Shared/Html/types';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  title?: string;
  /** HTML. */
  subtitle?: string;
  image?: string;
  /**
   * The height of the picture, not of the card.
   */
  height: number;
  theme?: string;
}

/** The content box: a title, formatted text and an optional picture. */
export function LpComponent({ title, subtitle, image, height, theme }: Props) {
  const { width } = useWindowDimensions();
  // Only the exact word 'dark' selects the dark scheme; a missing or different theme is light.
  const isDark = theme === 'dark';
  // The 36 taken off the picture's width is the card's margin of 18 on both sides. Inline colours
  // are ignored on dark, where a colour written into the HTML could otherwise replace the white.
  return (
    <View style={styles.card}>
      {!!title && (
        <Text
          accessibilityRole="header"
          family={fonts.semibold}
          size={fontSizes.mediumTitleCard}
          style={textOn(theme)}
        >
          {title}
        </Text>
      )}
      <Html html={subtitle} ignoreInlineColors={isDark} {...(isDark ? DARK : LIGHT)} />
      {!!image && (
        <Picture uri={image} width={width - 36} height={height} fit="cover" style={styles.frame} />
      )}
    </View>
  );
}

const font = (fontFamily: string, size: number, color: string) => ({
  fontFamily,
  fontSize: size,
  color,
});

const BASE = font(fonts.regular, fontSizes.text, colors.subtitle);
const BODY = font(fonts.regular, fontSizes.text, colors.grayTitle);
const BOLD = { fontFamily: fonts.bold, color: colors.black };

const TAGS: HtmlStyles = {
  body: BODY,
  p: BODY,
  b: BOLD,
  strong: BOLD,
  h1: font(fonts.bold, fontSizes.title, colors.black),
  h2: font(fonts.bold, fontSizes.button, colors.black),
  h3: font(fonts.bold, fontSizes.subtitle, colors.black),
  h4: font(fonts.bold, fontSizes.text, colors.black),
  h5: { ...font(fonts.regular, fontSizes.showCase.text, colors.darkColor), marginTop: 16 },
  h6: { ...font(fonts.regular, fontSizes.showCase.percentOff, colors.darkColor), marginTop: 16 },
};

/**
 * LIGHT and DARK read BASE and TAGS while the module loads, so they must stay below them.
 */
const LIGHT = { baseStyle: BASE, tagStyles: TAGS };
/**
 * The colour comes after the spread and therefore wins; the rest is kept, such as the marginTop of
 * 16 on h5.
 */
const inWhite = (style?: object) => ({ ...style, color: colors.white });
const DARK = {
  baseStyle: inWhite(BASE),
  tagStyles: Object.fromEntries(Object.entries(TAGS).map(([tag, style]) => [tag, inWhite(style)])),
};

const styles = StyleSheet.create({
  card: { gap: 12, margin: 18, marginBottom: 24 },
  frame: { borderRadius: 16 },
});

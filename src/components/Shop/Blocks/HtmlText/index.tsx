import { useMemo } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { FIRST_SECTION_CLASS, prepareHtml, SECTION_CLASS } from './prepareHtml';
import { Html } from '@/components/Shared/Html';
import type { HtmlStyles } from '@/components/Shared/Html/types';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  title?: string;
  html?: string;
  theme?: string;
}

/** Long formatted text, such as a policy. */
export function HtmlText({ title, html, theme }: Props) {
  const prepared = useMemo(() => prepareHtml(html), [html]);
  if (!html) return null;
  const isDark = theme === 'dark';
  return (
    <View style={styles.block}>
      {!!title && (
        <Text
          accessibilityRole="header"
          color={isDark ? colors.white : colors.tertiaryColor}
          style={styles.title}
        >
          {title}
        </Text>
      )}
      <Html html={prepared} ignoreInlineColors={isDark} {...(isDark ? DARK : LIGHT)} />
    </View>
  );
}

function stylesIn(textColor: string, strongColor: string) {
  const size = { fontSize: fontSizes.fixed.text, lineHeight: 24, color: textColor };
  const text = { ...size, fontFamily: fonts.regular };
  const bold = { fontFamily: fonts.bold, color: strongColor };
  const heading = (fontSize: number, lineHeight: number, marginTop = 18, marginBottom = 18) => ({
    ...bold,
    fontSize,
    lineHeight,
    marginTop,
    marginBottom,
  });
  const list = { marginTop: 4, marginBottom: 16, paddingLeft: 20 };
  return {
    baseStyle: text satisfies TextStyle,
    tagStyles: {
      div: { marginBottom: 8 },
      p: { ...text, marginTop: 0, marginBottom: 14, textAlign: 'left' },
      b: bold,
      strong: bold,
      img: { marginVertical: 8, alignSelf: 'flex-start' },
      span: size,
      ul: list,
      ol: list,
      li: { ...text, marginBottom: 10 },
      h1: heading(30, 35),
      h2: { ...heading(20, 28), fontFamily: fonts.regular },
      h3: heading(16, 22),
    } satisfies HtmlStyles,
    classStyles: {
      [FIRST_SECTION_CLASS]: heading(16, 22, 4, 12),
      [SECTION_CLASS]: heading(16, 22, 28, 12),
    },
  };
}

const LIGHT = stylesIn(colors.subtitle, colors.black);
const DARK = stylesIn(colors.white, colors.white);

const styles = StyleSheet.create({
  block: { paddingHorizontal: 16 },
  title: {
    marginTop: 16,
    marginBottom: 12,
    fontFamily: fonts.heading,
    fontSize: fontSizes.subtitle,
  },
});

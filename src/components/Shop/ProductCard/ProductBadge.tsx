/*
 * Draws a rounded pill with a white icon and bold white text on a filled background. The caller
 * supplies the glyph, the text and optionally the fill and a line limit, while `inline` picks one
 * of two width layouts.
 */
import { StyleSheet, View } from 'react-native';
import { type GlyphName, Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  icon: GlyphName<'community'>;
  text: string;
  /**
   * The fill. The fallback uses `||`, so an empty string gives the green badge colour just as a
   * missing value does.
   */
  color?: string;
  /** Makes the badge only as wide as its content. */
  inline?: boolean;
  numberOfLines?: number;
}

/** A coloured pill: "Frete grátis", a coupon. */
export function ProductBadge({ icon, text, color, inline, numberOfLines }: Props) {
  return (
    <View
      style={[
        styles.pill,
        inline ? styles.inline : styles.wide,
        { backgroundColor: color || colors.greenBadgeColor },
      ]}
    >
      <Icon set="community" name={icon} size={16} color={colors.white} />
      <Text numberOfLines={numberOfLines} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

/**
 * `wide` fills the parent and may wrap the text below the icon. `inline` hugs its content up to
 * the parent's width.
 */
const styles = StyleSheet.create({
  pill: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingVertical: 3, borderRadius: 4 },
  wide: { width: '100%', flexWrap: 'wrap', justifyContent: 'center', paddingHorizontal: 8 },
  inline: { alignSelf: 'flex-start', flexShrink: 0, maxWidth: '100%', paddingHorizontal: 6 },
  text: {
    flexShrink: 1,
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.note,
  },
});

/*
 * Draws one or two coloured labels from a collection highlight, stacked at the top left of the
 * area they are placed in. The first label is drawn for every highlight given, the second only for
 * one badge type.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Shared/Text';
import type { CollectionHighlight } from '@/services/catalogue/highlights';
import { colors } from '@/theme/colors';
import { drawableColor } from '@/theme/drawableColor';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** A campaign badge over the gallery. The "duplo" type has a second line. */
export function BadgeProduct({ highlight }: { highlight: CollectionHighlight }) {
  return (
    <View style={styles.holder}>
      <Badge text={highlight.firstBadgeText} color={highlight.firstBadgeColor} />
      {highlight.badgeType === 'duplo' && (
        <Badge text={highlight.secondBadgeText} color={highlight.secondBadgeColor} isSecond />
      )}
    </View>
  );
}

interface BadgeProps {
  text?: string;
  color?: string;
  isSecond?: boolean;
}

/**
 * The colour comes from the highlight's data and may be absent, so it passes through drawableColor
 * together with black before it reaches the style.
 */
const Badge = ({ text, color, isSecond = false }: BadgeProps) => (
  <View
    style={[
      styles.badge,
      isSecond && styles.second,
      { backgroundColor: drawableColor(color, colors.black) },
    ]}
  >
    <Text size={fontSizes.fixed.text} family={fonts.bold} color={colors.white} style={styles.text}>
      {text}
    </Text>
  </View>
);

/**
 * The holder spans nearly the full width, so pointerEvents 'none' is needed to let touches reach
 * what lies below. With flex-start each badge is as wide as its text instead of stretching.
 */
const styles = StyleSheet.create({
  holder: {
    position: 'absolute',
    top: 4,
    left: 10,
    right: 10,
    zIndex: 1,
    alignItems: 'flex-start',
    pointerEvents: 'none',
  },
  badge: { paddingVertical: 4, paddingHorizontal: 8, borderRadius: 4 },
  second: { marginTop: 2 },
  text: { textTransform: 'uppercase' },
});

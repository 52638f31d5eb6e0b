import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GREEN_TEXT } from '../ProductCard/cardColors';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  title?: string;
  theme?: string;
  /**
   * Applies to the title only; the link keeps its small size.
   */
  size?: number;
  /** Adds the link "Ver todos". */
  onSeeAll?(): void;
  style?: StyleProp<ViewStyle>;
}

/** The heading row of a block. */
export function BlockTitle({ title, theme, size = fontSizes.subtitle, onSeeAll, style }: Props) {
  const isDark = theme === 'dark';
  return (
    <View style={[styles.row, style]}>
      <Text
        accessibilityRole={title ? 'header' : undefined}
        color={isDark ? colors.white : colors.black}
        family={fonts.bold}
        size={size}
        style={styles.title}
      >
        {title}
      </Text>
      {onSeeAll && (
        <Pressable
          role="link"
          aria-label={`Ver todos: ${title ?? ''}`}
          onPress={onSeeAll}
          style={styles.link}
        >
          <Text
            color={isDark ? colors.primaryColor : GREEN_TEXT}
            family={fonts.bold}
            size={fontSizes.smallText}
          >
            Ver todos
          </Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * The link's padding of 12 enlarges the area that reacts to a press, and the equal negative margin
 * cancels it in the layout, so the row grows neither higher nor wider.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  title: { flex: 1 },
  link: { margin: -12, padding: 12 },
});

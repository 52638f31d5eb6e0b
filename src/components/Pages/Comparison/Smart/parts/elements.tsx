/*
 * Supplies the building blocks of the comparison screen: titles, chips, expandable insights and
 * the shared section styles. The components keep no state of their own: a chip reads its choice
 * from `aria-checked`, and an insight is told whether it is open and reports presses to its owner.
 * The paddings derive from the layout constants that the width helpers also subtract, so a change
 * to one must keep the other true.
 */
import { Pressable, type PressableProps, StyleSheet, View } from 'react-native';
import type { SmartComparisonView } from '../comparisonViews';
import {
  PRODUCT_CARD_GAP,
  PRODUCT_CARD_SIDE_PADDING,
  SECTION_HORIZONTAL_PADDING,
  TECHNICAL_CARD_HORIZONTAL_PADDING,
} from '../layout';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { GREEN_TEXT } from '@/components/Shop/ProductCard/cardColors';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * The constant counts both sides, so each side gets half: 16.
 */
const SIDE = SECTION_HORIZONTAL_PADDING / 2;
const BORDER = 1;

interface TitleProps {
  children: string;
  size?: number;
  /** For a title that stands directly on the page. */
  isInset?: boolean;
}

/**
 * A title inside a card needs no inset, because the card's padding already sets it off from the
 * edge.
 */
export const Title = ({ children, size = 18, isInset }: TitleProps) => (
  <Text
    accessibilityRole="header"
    family={fonts.bold}
    size={size}
    style={isInset && sections.inset}
  >
    {children}
  </Text>
);

/**
 * `style` is left out because the chip sets its own, and `children` is narrowed to a string
 * because it goes into a single text element.
 */
interface ChipProps extends Omit<PressableProps, 'children' | 'style'> {
  children: string;
  isSmall?: boolean;
}

/** Filled while `aria-checked` is true. */
export function Chip({ children, isSmall, ...props }: ChipProps) {
  // Compares with true because the attribute can also be 'mixed' or missing, and both leave the
  // chip unfilled. The text turns white together with the fill.
  const isChosen = props['aria-checked'] === true;
  return (
    <Pressable
      {...props}
      style={({ pressed }) => [
        styles.chip,
        isSmall && styles.smallChip,
        isChosen && styles.chosen,
        pressed && styles.pressed,
      ]}
    >
      <Text
        family={fonts.semibold}
        size={isSmall ? fontSizes.fixed.smallText : fontSizes.fixed.text}
        color={isChosen ? colors.white : GREEN_TEXT}
      >
        {children}
      </Text>
    </Pressable>
  );
}

interface InsightProps extends SmartComparisonView {
  /** Completes the toggle's label: "Expandir …". */
  name: string;
  /**
   * The owner holds this value and must change it in `onToggle`, or the press has no visible
   * effect. The details also need to be non-empty to appear; `!!` keeps an empty string from
   * landing directly in the view, which React Native doesn't allow outside a text element.
   */
  isExpanded: boolean;
  onToggle(): void;
}

/** A summary with a toggle that shows its details. */
export const Insight = ({ summary, details, name, isExpanded, onToggle }: InsightProps) => (
  <>
    <View style={sections.titleRow}>
      <Text style={styles.summary}>{summary}</Text>
      <Pressable
        role="button"
        aria-label={`${isExpanded ? 'Recolher' : 'Expandir'} ${name}`}
        aria-expanded={isExpanded}
        onPress={onToggle}
        style={styles.toggle}
      >
        <Icon
          set="feather"
          name={isExpanded ? 'chevron-up' : 'chevron-down'}
          color={colors.darkGreen}
        />
      </Pressable>
    </View>
    {isExpanded && !!details && <Text style={styles.details}>{details}</Text>}
  </>
);

/**
 * A plain object, so that both card styles can spread it. The border takes up room inside the
 * width: `card` subtracts it, 24 / 2 - 1 = 11, to keep 12 per side, while `smallCard` adds it to
 * its 8, giving the 18 for both sides that the product pictures allow for.
 */
const outlined = {
  borderWidth: BORDER,
  borderColor: colors.alto,
  borderRadius: 12,
  backgroundColor: colors.white,
};

/** The layout that the screen and its skeleton share. */
export const sections = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: { gap: 16, paddingBottom: 24 },
  purpose: { gap: 12, padding: SIDE, backgroundColor: colors.white },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  list: { gap: 12 },
  inset: { marginHorizontal: SIDE },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  card: {
    ...outlined,
    gap: 12,
    marginHorizontal: SIDE,
    padding: TECHNICAL_CARD_HORIZONTAL_PADDING / 2 - BORDER,
  },
  smallCard: { ...outlined, gap: 6, padding: 8 },
  productRow: {
    flexDirection: 'row',
    gap: PRODUCT_CARD_GAP,
    paddingHorizontal: PRODUCT_CARD_SIDE_PADDING,
  },
});

/**
 * The toggle's padding of 10 enlarges the area to press, and its margin of -8 takes most of that
 * back, so the summary row hardly grows.
 */
const styles = StyleSheet.create({
  chip: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: colors.primaryColor,
    borderRadius: 18,
  },
  smallChip: { minHeight: 32, paddingHorizontal: 12 },
  chosen: { backgroundColor: colors.primaryColor },
  pressed: { opacity: 0.7 },
  summary: { flex: 1, fontSize: fontSizes.fixed.text, lineHeight: 20 },
  toggle: { margin: -8, padding: 10 },
  details: {
    paddingTop: 12,
    borderTopWidth: 1,
    borderColor: colors.grayLightBorder,
    color: colors.gray,
    fontSize: fontSizes.fixed.text,
    lineHeight: 20,
  },
});

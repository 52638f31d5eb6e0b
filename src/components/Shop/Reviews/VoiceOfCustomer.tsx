/*
 * Shows an AI-written summary of a product's reviews, with chips for its themes that act as
 * checkboxes. The chips are first drawn in one wrapping row, where each reports its width through
 * `onLayout`; once the area and the chips are measured, `packTagRows` groups them into rows. The
 * selection is not kept here: a press reports a position to the parent, and the chip shows as
 * checked when the parent passes that position back.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { packTagRows, TAG_SPACING } from './packTagRows';
import { AiMark } from '@/components/Shared/AiMark';
import { Text } from '@/components/Shared/Text';
import type { AiEvaluationSummary, ReviewTag } from '@/services/ai/vozCliente';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Selection {
  /**
   * The position in `summary.tags` of the checked chip. Null or undefined leaves them all
   * unchecked.
   */
  selectedTagIndex?: number | null;
  /**
   * Gets the position in `summary.tags`, not the place on screen after packing. It is also called
   * for the chip that is already checked, so the parent decides whether that clears the choice.
   * Without it the chips are disabled.
   */
  onTagPress?(position: number): void;
}

interface Props extends Selection {
  summary?: AiEvaluationSummary | null;
  totalRatings?: number | string;
}

const MIN_RATINGS = 4;
const palette = colors.voiceOfCustomer;

/** The AI summary of a product's reviews, with a chip per theme. */
export function VoiceOfCustomer({ summary, totalRatings = 0, ...selection }: Props) {
  // The negated comparison also hides the card when the total is not a number: `NaN >= 4` is
  // false, while a test for `NaN < 4` would let it through.
  if (!summary || !(Number(totalRatings) >= MIN_RATINGS)) return null;
  const { resumo, tags = [] } = summary;
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <AiMark size={24} />
        <Text style={styles.disclaimer}>Resumo das avaliações gerado por IA</Text>
      </View>
      <Text style={styles.summary}>{resumo}</Text>
      {tags.length > 0 && <TagChips tags={tags} {...selection} />}
    </View>
  );
}

function TagChips({ tags, selectedTagIndex, onTagPress }: Selection & { tags: ReviewTag[] }) {
  const [areaWidth, setAreaWidth] = useState(0);
  const [measured, setMeasured] = useState<Record<number, number>>({});
  // A chip that has not reported yet counts as 0, which keeps `isMeasured` false.
  const widths = tags.map((_, at) => measured[at] ?? 0);
  const isMeasured = areaWidth > 0 && widths.every((width) => width > 0);
  // The rows hold positions in `tags`, not widths. In an area of 300, widths 280, 250 and 40 give
  // [[2, 1], [0]], because 250 + 8 + 40 = 298 fits and 280 + 8 + 40 does not.
  const rows = isMeasured ? packTagRows(widths, areaWidth) : [tags.map((_, at) => at)];
  // The updater form keeps the widths that several chips report in one layout pass. Returning the
  // same object for a known width spares a re-render when a regrouped chip reports again.
  const storeWidth = (at: number, width: number) =>
    setMeasured((known) => (known[at] === width ? known : { ...known, [at]: width }));

  return (
    <View
      style={styles.tags}
      onLayout={({ nativeEvent }) => setAreaWidth(nativeEvent.layout.width)}
    >
      {rows.map((row, rowIndex) => (
        <View key={rowIndex} style={[styles.row, !isMeasured && styles.wrapping]}>
          {row.map((at) => (
            <Pressable
              key={at}
              accessibilityRole="checkbox"
              aria-checked={at === selectedTagIndex}
              disabled={!onTagPress}
              onPress={() => onTagPress?.(at)}
              onLayout={({ nativeEvent }) => storeWidth(at, nativeEvent.layout.width)}
              style={[styles.chip, at === selectedTagIndex && styles.selected]}
            >
              <Text size={fontSizes.fixed.smallText}>{tags[at]!.nome}</Text>
            </Pressable>
          ))}
        </View>
      ))}
    </View>
  );
}

export const EmptyTagFilterMessage = () => (
  <Text style={styles.empty}>Nenhuma avaliação encontrada para esse tema.</Text>
);

const styles = StyleSheet.create({
  card: {
    gap: 12,
    marginHorizontal: 16,
    marginBottom: 8,
    padding: 16,
    borderRadius: 8,
    backgroundColor: palette.background,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  disclaimer: { flexShrink: 1, fontFamily: fonts.semibold, fontSize: fontSizes.fixed.text },
  summary: { color: palette.summaryText, fontSize: fontSizes.fixed.text, lineHeight: 20 },
  tags: { gap: TAG_SPACING },
  row: { flexDirection: 'row', gap: TAG_SPACING },
  wrapping: { flexWrap: 'wrap' },
  chip: {
    minHeight: 32,
    maxWidth: '100%',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.greenLime,
    borderRadius: 8,
    backgroundColor: palette.tagBackground,
  },
  selected: { backgroundColor: colors.lightGreen },
  empty: { padding: 20, color: colors.productEvaluation.text, textAlign: 'center' },
});

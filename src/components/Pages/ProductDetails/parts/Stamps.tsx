/*
 * Turns a product's collection highlights into a wrapping row of coloured labels. The AI mark and
 * the free shipping stamp appear at most once, however many highlights ask for them, while each
 * editable highlight gets its own stamp. Custom text is shortened by stampText first.
 */
import { StyleSheet, View } from 'react-native';
import { AiMark } from '@/components/Shared/AiMark';
import { Text } from '@/components/Shared/Text';
import type { CollectionHighlight } from '@/services/catalogue/highlights';
import { colors } from '@/theme/colors';
import { drawableColor } from '@/theme/drawableColor';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const LONGEST = 40;

/**
 * Trims before measuring. A text of 40 characters stays whole; one of 41 keeps its first 39 and
 * gets an ellipsis, which makes 40 again. Undefined becomes an empty string.
 */
export function stampText(text = ''): string {
  const trimmed = text.trim();
  return trimmed.length > LONGEST ? `${trimmed.slice(0, LONGEST - 1)}…` : trimmed;
}

/** The stamps of the product's collections: AI computer, free shipping and custom text. */
export function Stamps({ highlight }: { highlight?: readonly CollectionHighlight[] }) {
  if (!highlight) return null;
  // Takes the first colour found, which can come from a different highlight than the one that
  // offers free shipping.
  const freeShippingColor = highlight.find((each) => each.freeShippingColor)?.freeShippingColor;
  return (
    <View style={styles.row}>
      {highlight.some(({ ia }) => ia) && <AiMark />}
      {highlight.map(
        ({ editable, editableText, editableColor }, at) =>
          editable && (
            <Stamp
              key={at}
              text={stampText(editableText)}
              color={drawableColor(editableColor, '#6EA5F8')}
            />
          ),
      )}
      {highlight.some(({ freeShipping }) => freeShipping) && (
        <Stamp
          text="Frete grátis"
          color={drawableColor(freeShippingColor, colors.greenBadgeColor)}
        />
      )}
    </View>
  );
}

function Stamp({ text, color }: { text: string; color: string }) {
  return (
    <View style={[styles.stamp, { backgroundColor: color }]}>
      <Text numberOfLines={1} size={fontSizes.fixed.text} family={fonts.bold} color={colors.white}>
        {text}
      </Text>
    </View>
  );
}

/**
 * A stamp grows with its text from 86 up to the full row, where numberOfLines cuts the rest.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 16 },
  stamp: {
    minWidth: 86,
    maxWidth: '100%',
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 4,
  },
});

/*
 * Draws three kinds of blocks that combine texts with pictures sized from the window's width. The
 * texts take their base colour from the shared style sheet, and textOn follows it in the style
 * array, so white wins on a dark page and the base colour stays elsewhere. A missing text doesn't
 * remove its element, which is rendered empty.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { textOn } from './textOn';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import type { BlockOf } from '@/services/content/contentBlocks';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  image?: string;
  title?: string;
  text?: string;
  theme?: string;
}

interface PairProps {
  boxes?: BlockOf<'double_text_box'>['boxes'];
  theme?: string;
}

/** A note above a thin picture strip. */
export function TextBoxDescription({ image, text, theme }: Omit<Props, 'title'>) {
  const { width } = useWindowDimensions();
  // For a theme other than 'dark' textOn returns false, an entry that React Native skips in a
  // style array.
  return (
    <View style={styles.note}>
      <Text style={[styles.noteText, textOn(theme)]}>{text}</Text>
      <Picture uri={image} width={width} height={41} fit="fill" />
    </View>
  );
}

/** Two pictures side by side, each with a title and a description. */
export function DoubleTextBox({ boxes = [], theme }: PairProps) {
  const { width } = useWindowDimensions();
  // The factor 0.435 repeats the '43.5%' width of styles.box, so the two must change together; a
  // 400 window gives pictures 174 wide. Two boxes with their left margins fill 2 * (43.5 + 4.25) =
  // 95.5% of the row, which leaves 4.5% on the right, close to the 4.25% on the left.
  return (
    <View style={styles.pair}>
      {boxes.map(({ image, title, description }, at) => (
        <View key={at} style={styles.box}>
          <Picture uri={image} width={width * 0.435} height={146} fit="cover" />
          <Text style={[styles.boxTitle, textOn(theme)]}>{title}</Text>
          <Text style={[styles.boxText, textOn(theme)]}>{description}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * A full-width picture with a centred title and text below it. Unlike the other two blocks it
 * passes no fit, so the picture's own default applies.
 */
export function TextBoxCentralized({ image, title, text, theme }: Props) {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.centered}>
      <Picture uri={image} width={width} height={186} />
      <View style={styles.centeredTexts}>
        <Text style={[styles.centeredTitle, textOn(theme)]}>{title}</Text>
        <Text style={[styles.centeredText, textOn(theme)]}>{text}</Text>
      </View>
    </View>
  );
}

/**
 * Shared bases for the style sheet, spread first so that each entry can add its colour and size.
 * Where a component destructures a title or text of its own, that value hides these constants. The
 * `as const` keeps 'center' a literal, as the style types demand.
 */
const title = { width: '90%', fontFamily: fonts.heading, textAlign: 'center' } as const;
const text = { width: '100%', textAlign: 'center' } as const;

const styles = StyleSheet.create({
  note: { marginBottom: 16 },
  noteText: {
    marginTop: 20,
    marginBottom: 12,
    marginHorizontal: 16,
    color: colors.textBoxDescription.text,
    fontSize: fontSizes.textBoxDescription.text,
  },
  pair: { flexDirection: 'row', marginTop: 16, marginBottom: 20 },
  box: { width: '43.5%', marginLeft: '4.25%', alignItems: 'center', gap: 12 },
  boxTitle: {
    ...title,
    color: colors.doubleTextBox.title,
    fontSize: fontSizes.fixed.sectionTitle,
    lineHeight: 22,
  },
  boxText: {
    ...text,
    color: colors.doubleTextBox.description,
    fontSize: fontSizes.fixed.caption,
    lineHeight: 14,
  },
  centered: { gap: 16, marginVertical: 16 },
  centeredTexts: { alignItems: 'center', gap: 12, marginHorizontal: 16 },
  centeredTitle: {
    ...title,
    color: colors.textBoxCentralized.title,
    fontSize: fontSizes.textBoxCentralized.title,
  },
  centeredText: {
    ...text,
    color: colors.textBoxCentralized.text,
    fontSize: fontSizes.textBoxCentralized.text,
  },
});

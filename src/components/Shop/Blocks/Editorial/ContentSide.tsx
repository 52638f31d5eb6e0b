/*
 * Renders each content item as a row with its texts on the left and its picture on the right, or
 * the other way round when the item asks for a left picture. The rows have no common wrapper, so
 * the parent lays them out.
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
  contents?: BlockOf<'content'>['contents'];
  theme?: string;
}

/** Rows of a picture beside a text. */
export function ContentSide({ contents = [], theme }: Props) {
  const { width } = useWindowDimensions();
  return contents.map(({ image, hat, title, description, image_direction }, at) => (
    <View key={at} style={[styles.row, image_direction === 'left' && styles.pictureFirst]}>
      <View style={styles.texts}>
        {!!hat && <Text style={[styles.text, textOn(theme)]}>{hat}</Text>}
        <Text style={[styles.title, textOn(theme)]}>{title}</Text>
        <Text style={[styles.text, textOn(theme)]}>{description}</Text>
      </View>
      <Picture uri={image} width={width * 0.48} height={HEIGHT} fit="cover" />
    </View>
  ));
}

/**
 * The height of the picture and the least height of its row, which grows with a longer text.
 */
const HEIGHT = 208;

/**
 * The 52% of `texts` and the 0.48 of the window width given to the picture add up to a whole row,
 * 187.2 for the picture in a window 390 wide, so change them together.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: HEIGHT,
    marginTop: 7,
    marginBottom: 4,
    overflow: 'hidden',
  },
  pictureFirst: { flexDirection: 'row-reverse' },
  texts: { width: '52%', gap: 4, paddingHorizontal: 17 },
  title: { fontFamily: fonts.bold, fontSize: fontSizes.fixed.largeTitle, lineHeight: 27 },
  text: { color: colors.blackGray, fontSize: fontSizes.fixed.text },
});

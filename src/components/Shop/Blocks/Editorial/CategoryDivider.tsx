/*
 * Draws a section heading as a band with a picture behind its texts. The picture is positioned
 * absolutely and comes first, so it adds nothing to the height of the band and the texts are
 * painted over it. Picture, title and subtitle can each be missing.
 */
import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { fitTitle } from '../fitTitle';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { drawableColor, isLight } from '@/theme/drawableColor';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  color?: string;
  image?: string;
  title?: string;
  subtitle?: string;
}

/** A band with a section title over a picture. */
export const CategoryDivider = memo(function CategoryDivider(props: Props) {
  const { image, title, subtitle } = props;
  const window = useWindowDimensions();
  const color = drawableColor(props.color, colors.black);
  // Visible only without a picture.
  const backgroundColor = isLight(color) ? colors.black : colors.lightGray;
  return (
    <View style={[styles.band, { backgroundColor }]}>
      {!!image && (
        <Picture
          uri={image}
          width={window.width}
          height={HEIGHT}
          fit="cover"
          style={styles.picture}
        />
      )}
      {!!title && (
        <Text
          accessibilityRole="header"
          color={color}
          style={[styles.title, { marginTop: subtitle ? 25 : 17 }, fitTitle(title, TITLE, window)]}
        >
          {title}
        </Text>
      )}
      {!!subtitle && (
        <Text color={color} style={styles.subtitle}>
          {subtitle}
        </Text>
      )}
    </View>
  );
});

/**
 * The least height of the band, which grows when the texts need more. The constants may stand
 * below the component, since it reads them only when it renders.
 */
const HEIGHT = 111;
/**
 * The width goes both to `fitTitle` and to the `title` style, so the size is fitted to the room
 * the title really has.
 */
const TITLE = { width: 270, size: 32, minSize: 22 };

const styles = StyleSheet.create({
  band: { minHeight: HEIGHT, paddingHorizontal: 17, paddingBottom: 8 },
  picture: { position: 'absolute', top: 0, left: 0, height: '100%' },
  title: { width: TITLE.width, fontFamily: fonts.bold },
  subtitle: { fontSize: fontSizes.fixed.text },
});

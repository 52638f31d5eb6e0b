/*
 * Sizes a header block from the window's width. The width goes to getCustomHeaderHeight for the
 * block's minimum height and, less the side padding, to fitTitle for the title's font. The picture
 * is drawn first and positioned absolutely, so the texts lie over it, pushed to the bottom edge by
 * the block's justification.
 */
import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getCustomHeaderHeight } from '../blockHeights';
import { fitTitle } from '../fitTitle';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  image?: string;
  hat?: string;
  title?: string;
  subtitle?: string;
}

/** A full-width picture with a title at its bottom edge. */
export const CustomHeader = memo(function CustomHeader(props: Props) {
  const { image, hat, title = '', subtitle } = props;
  const window = useWindowDimensions();
  const { width } = window;
  const height = getCustomHeaderHeight(width);
  // The width given is what styles.title leaves for the text after SIDE on both sides: a 390
  // window gives 390 - 32 = 358. If the two paddings differed, the title would be fitted to the
  // wrong width.
  const fitted = fitTitle(
    title,
    { width: width - 2 * SIDE, size: TITLE_SIZE, minSize: 28 },
    window,
  );
  // The title's negative top margin shrinks with the fitted font, -15 at size 56 and -7.5 at 28,
  // so the overlap with the hat stays in proportion.
  return (
    <View style={[styles.block, { minHeight: height }]}>
      {!!image && (
        <Picture uri={image} width={width} height={height} fit="cover" style={styles.picture} />
      )}
      <Text style={styles.hat}>{hat}</Text>
      {!!title && (
        <Text
          accessibilityRole="header"
          style={[styles.title, fitted, { marginTop: (-15 * fitted.fontSize) / TITLE_SIZE }]}
        >
          {title}
        </Text>
      )}
      {!!subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
    </View>
  );
});

const TITLE_SIZE = 56;
const SIDE = 16;

const white = { color: colors.white, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  block: {
    justifyContent: 'flex-end',
    paddingBottom: 6,
    overflow: 'hidden',
    // Visible only without a picture.
    backgroundColor: colors.blackGray,
  },
  picture: { position: 'absolute', top: 0, left: 0, height: '100%' },
  hat: {
    ...white,
    paddingHorizontal: SIDE,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.sectionTitle,
    lineHeight: 28,
  },
  title: { ...white, paddingHorizontal: SIDE, fontFamily: fonts.heading },
  subtitle: {
    ...white,
    alignSelf: 'center',
    width: '50%',
    fontSize: fontSizes.fixed.subtitle,
  },
});

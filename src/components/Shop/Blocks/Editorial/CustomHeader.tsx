import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getCustomHeaderHeight } from '../blockHeights';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

interface Props {
  image?: string;
  hat?: string;
  title?: string;
  subtitle?: string;
}

/** A full-width picture with a title at its bottom edge. */
export const CustomHeader = memo(function CustomHeader({ image, hat, title, subtitle }: Props) {
  const { width } = useWindowDimensions();
  const height = getCustomHeaderHeight(width);
  return (
    <View style={[styles.block, { height }]}>
      {!!image && (
        <Picture uri={image} width={width} height={height} fit="cover" style={styles.picture} />
      )}
      <Text style={styles.hat}>{hat}</Text>
      {!!title && (
        <Text accessibilityRole="header" style={[styles.title, fitted(title, width)]}>
          {title}
        </Text>
      )}
      {!!subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
    </View>
  );
});

const TITLE_SIZE = 56;
const MIN_TITLE_SIZE = 28;
/** The average width of a letter of the heading font, as a share of the font size. */
const LETTER_WIDTH = 0.55;

/** Shrinks a long title to one line; two lines at full size would cover the picture. */
function fitted(title: string, width: number) {
  const fitting = Math.floor((width - 32) / (title.length * LETTER_WIDTH));
  const fontSize = Math.max(MIN_TITLE_SIZE, Math.min(TITLE_SIZE, fitting));
  return { fontSize, lineHeight: fontSize * 1.3, marginTop: (-15 * fontSize) / TITLE_SIZE };
}

const white = { color: colors.white, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: 6,
    overflow: 'hidden',
    backgroundColor: '#d9d9d9',
  },
  picture: { position: 'absolute', top: 0, left: 0 },
  hat: { ...white, fontFamily: fonts.semibold, fontSize: 20, lineHeight: 28 },
  title: { ...white, fontFamily: fonts.heading },
  subtitle: { ...white, width: '50%', fontSize: 16 },
});

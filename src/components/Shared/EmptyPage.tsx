/*
 * Shows a large icon above a centred text, for a place that has nothing to list. The caller sets
 * the space around the notice and decides whether it fills and centres itself in its parent.
 */
import { StyleSheet, View } from 'react-native';
import { type GlyphName, Icon } from './Icon';
import { Text } from './Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * A string must hold a plain number: '16' becomes 16, but '10%' would become NaN.
 */
type Margin = number | string;

interface Props {
  icon: GlyphName<'community'>;
  text: string;
  marginTop?: Margin;
  marginBottom?: Margin;
  marginLeft?: Margin;
  marginRight?: Margin;
  /** Centres it in the available space. */
  centered?: boolean;
}

/** The empty state of a list. */
export function EmptyPage({ icon, text, centered, ...margins }: Props) {
  const { marginTop = 0, marginBottom = 0, marginLeft = 0, marginRight = 0 } = margins;
  const around = {
    marginTop: Number(marginTop),
    marginBottom: Number(marginBottom),
    marginLeft: Number(marginLeft),
    marginRight: Number(marginRight),
  };
  const notice = (
    <View style={[styles.notice, around]}>
      <Icon set="community" name={icon} size={80} color={colors.cloudy} />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
  // The margins stay on the notice inside the wrapper, so unequal ones shift it away from the
  // exact centre.
  return centered ? <View style={styles.centered}>{notice}</View> : notice;
}

const styles = StyleSheet.create({
  centered: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  notice: { alignItems: 'center', gap: 10, paddingHorizontal: 24, paddingVertical: 32 },
  text: {
    color: colors.blackGray,
    fontFamily: fonts.heading,
    fontSize: fontSizes.title,
    textAlign: 'center',
  },
});

import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  badgeType?: string;
  primaryText?: string;
  secondaryText?: string;
  /** "14%" or a bare number. Only a discount above 0 is shown. */
  discount?: string;
  size?: 'normal' | 'large';
  variant?: string;
  /** Defaults to "absolute", over the top left corner of the parent. */
  position?: ViewStyle['position'];
}

export function BadgeDouble({ badgeType, discount = '', position = 'absolute', ...look }: Props) {
  const { primaryText, secondaryText, size = 'normal', variant = 'primary' } = look;
  const percent = parseInt(discount, 10);
  const saves = percent > 0;
  const text = [styles.text, size === 'large' && styles.largeText];

  if (badgeType !== 'double') {
    if (!saves) return null;
    return (
      <View style={[styles.single, variant === 'secondary' && styles.secondary, { position }]}>
        <Text style={text}>{`${percent}% ${primaryText}`}</Text>
      </View>
    );
  }
  return (
    <View style={[styles.double, size === 'large' && styles.largeDouble, { position }]}>
      <Text style={[text, styles.primaryText]}>{primaryText}</Text>
      {saves && (
        <View style={styles.strip}>
          <Text numberOfLines={1} style={styles.stripText}>{`${discount} ${secondaryText}`}</Text>
        </View>
      )}
    </View>
  );
}

const { primaryBackground, secondaryBackground } = colors.badgeDouble;

const styles = StyleSheet.create({
  single: {
    top: 0,
    left: 5,
    zIndex: 1,
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderRadius: 4,
    backgroundColor: primaryBackground,
  },
  secondary: { backgroundColor: secondaryBackground },
  double: {
    top: 0,
    left: 10,
    zIndex: 1,
    width: 60,
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: secondaryBackground,
  },
  largeDouble: { width: 89 },
  text: {
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: fontSizes.badgeDouble.text,
    textAlign: 'center',
  },
  largeText: { fontSize: fontSizes.badgeDouble.large },
  primaryText: { paddingHorizontal: 2, paddingVertical: 3 },
  strip: { height: 17, justifyContent: 'center', backgroundColor: primaryBackground },
  stripText: {
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.note,
    textAlign: 'center',
  },
});

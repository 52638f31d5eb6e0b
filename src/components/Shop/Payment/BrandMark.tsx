import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const MARKS: Record<string, { text: string; color: string }> = {
  Visa: { text: 'VISA', color: '#1A1F71' },
  Mastercard: { text: 'master', color: '#B3001B' },
  'American Express': { text: 'AMEX', color: '#016FD0' },
  Elo: { text: 'elo', color: '#000000' },
  Diners: { text: 'Diners', color: '#004A97' },
};

/** The card's brand, shown at the end of the number field. */
export function BrandMark({ brand }: { brand: string }) {
  const mark = MARKS[brand];
  if (!mark) return null;
  return (
    <View
      accessible
      accessibilityLabel={brand}
      style={[styles.mark, { backgroundColor: mark.color }]}
    >
      <Text style={styles.text}>{mark.text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: {
    alignSelf: 'center',
    minWidth: 44,
    marginRight: 10,
    paddingHorizontal: 6,
    paddingVertical: 4,
    borderRadius: 4,
  },
  text: {
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.caption,
    textAlign: 'center',
  },
});

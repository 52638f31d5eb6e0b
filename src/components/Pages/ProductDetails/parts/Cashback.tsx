/*
 * Draws one centred line with the percentage in pink, the rest of the sentence in blue and the
 * wallet's logo at the end. It shows any number it is given, so leaving out a zero is up to the
 * caller.
 */
import { StyleSheet, View } from 'react-native';
import { WalletLogo } from './WalletLogo';
import { Text } from '@/components/Shared/Text';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** The digital wallet's cashback line. */
export const Cashback = ({ percent }: { percent: number }) => (
  <View style={styles.row}>
    <Text
      family={fonts.semibold}
      size={fontSizes.fixed.subtitle}
      color={WALLET_BLUE}
      style={styles.text}
    >
      <Text size={fontSizes.fixed.mediumText} color={WALLET_PINK}>{`${percent}% `}</Text>
      de cashback com
    </Text>
    <WalletLogo />
  </View>
);

/**
 * The component above can use these constants because it reads them when it renders, after the
 * module has loaded.
 */
const WALLET_PINK = '#D6004F';
const WALLET_BLUE = '#1B1B4B';

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 9,
    marginTop: 16,
  },
  text: { flexShrink: 1 },
});

import { StyleSheet, View } from 'react-native';
import { LogoRing } from '@/components/Shared/LogoRing';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export const PROCESSING = 'Processando Pagamento';

/** Covers every screen while an order is being placed. */
export function SuperappPaymentLoader() {
  return (
    <View style={styles.screen}>
      <LogoRing />
      <ReadAloud role="alert" text={PROCESSING}>
        <Text style={styles.text}>{PROCESSING}</Text>
      </ReadAloud>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: colors.lightGray,
  },
  text: {
    width: 200,
    color: colors.primaryColorDark,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.title,
    textAlign: 'center',
  },
});

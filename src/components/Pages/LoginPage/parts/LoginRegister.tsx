/*
 * Invites a visitor without an account to sign up. It takes no props and reads navigation and
 * route from the hooks, so it has to be rendered inside the login screen.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Shared/Text';
import type { AppNavigation, ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** The link to the sign-up. */
export function LoginRegister() {
  // The type arguments here and below are not checked at run time: under another route the params
  // would simply have a different shape.
  const navigation = useNavigation<AppNavigation<'login'>>();
  // The return target travels on to the sign-up; a page opened without params passes both values
  // as undefined.
  const { backTo, back } = useRoute<ScreenProps<'login'>['route']>().params ?? {};
  return (
    <View style={styles.box}>
      <Text size={fontSizes.heading}>
        <Text style={styles.bold}>Não</Text> possui <Text style={styles.bold}>conta?</Text>
      </Text>
      <Text
        size={fontSizes.heading}
        onPress={() => navigation.navigate('signupcpf', { backTo, back, returnToLogin: true })}
        style={styles.link}
      >
        <Text style={[styles.bold, styles.green]}>Crie uma agora</Text>, é rápido!
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'flex-start', padding: 24, backgroundColor: colors.white },
  bold: { fontFamily: fonts.bold },
  green: { color: colors.greenLime },
  link: { paddingVertical: 8 },
});

/*
 * Login form with the password recovery link and the submit button. `useLoginForm` holds the
 * fields and the busy state and calls back with the credentials; the callback logs in, empties the
 * fields and then leaves the page. The return target from the route is used after a login and also
 * handed to the recovery page, so a detour there does not lose it.
 */
import { StyleSheet, View } from 'react-native';
import { logIn } from '../logIn';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { LoginFields } from '@/components/Shop/Login/LoginFields';
import { navigateAfterLogin } from '@/contexts/Login/loginReturn';
import { useLoginForm } from '@/contexts/Login/useLoginForm';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export function LoginForm({ navigation, route }: ScreenProps<'login'>) {
  const { backTo, back } = route.params ?? {};
  // `isBusy` is taken out because only the button needs it; the rest goes to `LoginFields` as it
  // is. If `logIn` rejects, this callback neither clears the fields nor navigates.
  const { isBusy, ...form } = useLoginForm(async (credentials, clearFields) => {
    await logIn(credentials);
    clearFields();
    // A customer who has left the page in the meantime is not redirected.
    if (navigation.isFocused()) navigateAfterLogin(navigation, { backTo, back });
  });

  // While busy the button has no text, so its `accessibilityLabel` keeps it named for screen
  // readers.
  return (
    // Browser password managers need a form element.
    <View role="form">
      <Text accessibilityRole="header" size={fontSizes.heading}>
        <Text style={styles.bold}>Já possui conta</Text> no app?
      </Text>
      <Text size={fontSizes.heading} style={styles.subtitle}>
        Que bom! :) Faça o seu <Text style={styles.bold}>login</Text>
      </Text>
      <LoginFields
        {...form}
        email={{
          autoCapitalize: 'none',
          autoCorrect: false,
          keyboardType: 'email-address',
          returnKeyType: 'go',
        }}
      />
      <Text
        onPress={() =>
          navigation.navigate('recoverpassword', { backTo, back, returnToLogin: true })
        }
        style={styles.recovery}
      >
        Não sei a minha senha
      </Text>
      <NorvButton variant="form" accessibilityLabel="Entrar" isBusy={isBusy} onPress={form.submit}>
        {isBusy ? null : 'Entrar'}
      </NorvButton>
    </View>
  );
}

const styles = StyleSheet.create({
  bold: { fontFamily: fonts.bold },
  subtitle: { marginTop: 4, marginBottom: 16 },
  recovery: {
    alignSelf: 'flex-end',
    paddingVertical: 12,
    color: colors.greenLime,
    fontFamily: fonts.semibold,
  },
});

import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { logIn } from '../logIn';
import { InputForm } from '@/components/Shared/InputForm';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import type { TextInputHandle } from '@/components/Shared/TextInput';
import { navigateAfterLogin } from '@/contexts/Login/loginReturn';
import { useLoginForm } from '@/contexts/Login/useLoginForm';
import type { ScreenProps } from '@/routes/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { scaled } from '@/theme/fontSizes';

export function LoginForm({ navigation, route }: ScreenProps<'login'>) {
  const { backTo, back } = route.params ?? {};
  const password = useRef<TextInputHandle>(null);
  const { control, errors, isBusy, submit } = useLoginForm(async (credentials, clearFields) => {
    await logIn(credentials);
    clearFields();
    navigateAfterLogin(navigation, { backTo, back });
  });

  return (
    // A form of its own is what a browser's password manager looks for.
    <View role="form">
      <Text accessibilityRole="header" size={scaled(18)}>
        <Text style={styles.bold}>Já possui conta</Text> no app?
      </Text>
      <Text size={scaled(18)} style={styles.subtitle}>
        Que bom! :) Faça o seu <Text style={styles.bold}>login</Text>
      </Text>
      <InputForm
        control={control}
        name="email"
        label="E-mail"
        error={errors.email?.message}
        hasError={Boolean(errors.email)}
        autoCapitalize="none"
        autoComplete="username"
        autoCorrect={false}
        keyboardType="email-address"
        returnKeyType="go"
        submitBehavior="submit"
        onSubmitEditing={() => password.current?.focus()}
      />
      <InputForm
        control={control}
        name="password"
        label="Senha"
        error={errors.password?.message}
        hasError={Boolean(errors.password)}
        isPassword
        parentRef={password}
        autoComplete="current-password"
        returnKeyType="send"
        onSubmitEditing={submit}
      />
      <Text
        onPress={() =>
          navigation.navigate('recoverpassword', { backTo, back, returnToLogin: true })
        }
        style={styles.recovery}
      >
        Não sei a minha senha
      </Text>
      <NorvButton uppercase={false} accessibilityLabel="Entrar" isBusy={isBusy} onPress={submit}>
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

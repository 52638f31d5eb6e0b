/*
 * Collects an e-mail and a password pair, and starts a sign-up from them without a name, CPF or
 * phone. The fields live in plain state instead of a form library, and validity is worked out on
 * each render. A submit checks that the e-mail is free, has the code sent, and opens the code
 * step. Failures go through `fail`, which both logs and shows them.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { sendSignUpCode } from '../sendSignUpCode';
import { logSignUpStep } from '@/analytics/customAnalyticsEvents';
import { Icon } from '@/components/Shared/Icon';
import { handleRequestError } from '@/components/Shared/messages';
import { NorvButton } from '@/components/Shared/NorvButton';
import { NorvInput } from '@/components/Shared/NorvInput';
import { Text } from '@/components/Shared/Text';
import type { TextInputHandle } from '@/components/Shared/TextInput';
import {
  NewPasswordFields,
  PASSWORD_REQUIREMENTS,
} from '@/components/Shop/Login/NewPasswordFields';
import { EMAIL_INPUT, StepPage } from '@/components/Shop/Login/StepPage';
import { SIGN_UP_LOG_TAG } from '@/contexts/SignUp/signUpMessages';
import { hasDocumentRegistered } from '@/contexts/SignUp/SignUpProvider';
import type { ScreenProps } from '@/navigation/params';
import { sendLog } from '@/services/admin/sendLog';
import { useCustomerState } from '@/stores/useCustomerState';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { useSubmit } from '@/stores/useSubmit';
import { validateEmail, validatePassword } from '@/utils/validators';

const bold = (text: string) => <Text family={fonts.bold}>{text}</Text>;

/**
 * Without a `message`, the customer gets the default text of `handleRequestError`; the error
 * itself goes only to the log.
 */
function fail(error: unknown, message?: string): void {
  sendLog(error, SIGN_UP_LOG_TAG);
  handleRequestError(message);
}

/** A former sign-up screen that nothing links to. It creates an account with an e-mail alone. */
export function SignUpSetPasswordPage({ navigation }: ScreenProps<'signupsetpassword'>) {
  const [email, setEmail] = useCustomerState('');
  // Both passwords share one object because `NewPasswordFields` takes and changes them as a pair.
  const [passwords, setPasswords] = useCustomerState({ password: '', passwordConfirm: '' });
  const passwordInput = useRef<TextInputHandle>(null);
  // This value gates the button, and `submit` doesn't validate again.
  const isValid =
    validateEmail(email) && validatePassword(passwords.password, passwords.passwordConfirm);

  const { submit, isSubmitting } = useSubmit(async () => {
    try {
      // A registered e-mail stops here, before any code is sent. The `Error` is built so that the
      // log gets the same text as the customer.
      if (await hasDocumentRegistered(email)) {
        const message = 'Usuário já cadastrado!';
        return fail(new Error(message), message);
      }
      // The record has to be sent and stored before the navigation, since the code step works from
      // it.
      await sendSignUpCode({ email, ...passwords });
      void logSignUpStep('password_code_sent');
      // No params are passed, so the code step gets no `backTo` or `back` from here.
      if (navigation.isFocused()) navigation.navigate('signupsetcode');
    } catch (error) {
      fail(error);
    }
  });

  return (
    <StepPage
      title={<Text family={fonts.regular}>{bold('Obrigado')} por se cadastrar na Norv Store.</Text>}
    >
      <NorvInput
        {...EMAIL_INPUT}
        label="E-mail"
        inputValue={email}
        onChange={setEmail}
        submitBehavior="submit"
        onSubmitEditing={() => passwordInput.current?.focus()}
      />
      <View style={styles.requirements}>
        <Text>
          Agora só falta {bold('criar')} uma {bold('senha')}.
        </Text>
        <Text>Sua senha {bold('deve ter')}, pelo menos:</Text>
        {PASSWORD_REQUIREMENTS.map(([label, test]) => {
          // Only the first password is tested, so the list follows the typing; whether the two
          // match is left to `isValid`.
          const isMet = test(passwords.password);
          return (
            <View key={label} style={styles.row}>
              <Text color={isMet ? colors.sushi : colors.doveGray}>{label}</Text>
              {isMet && <Icon set="feather" name="check-square" size={14} color={colors.sushi} />}
            </View>
          );
        })}
      </View>
      <NewPasswordFields
        passwords={passwords}
        onChange={setPasswords}
        confirmLabel="Repita a nova senha"
        passwordRef={passwordInput}
      />
      <NorvButton disabled={isSubmitting || !isValid} onPress={() => submit()}>
        {isSubmitting ? 'Cadastrando' : 'Cadastrar senha'}
      </NorvButton>
    </StepPage>
  );
}

const styles = StyleSheet.create({
  requirements: { gap: 4, marginBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});

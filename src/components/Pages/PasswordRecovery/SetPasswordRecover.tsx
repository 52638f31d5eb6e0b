/*
 * Collects a new password twice and hands it to the step that asks for the code. Both entries live
 * in one state object: the field pair edits it, while the requirement list, the mismatch notice
 * and the button read it. Pressing the button stores the e-mail with both entries, then navigates.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Shared/Text';
import {
  NewPasswordFields,
  PASSWORD_REQUIREMENTS,
} from '@/components/Shop/Login/NewPasswordFields';
import { PasswordMismatch, StepButton, StepPage } from '@/components/Shop/Login/StepPage';
import { setUserData, setUserDataLogin } from '@/contexts/SignUp/SignUpProvider';
import { useStepEmail } from '@/contexts/SignUp/useStepEmail';
import type { ScreenProps } from '@/navigation/params';
import { useCustomerState } from '@/stores/useCustomerState';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { validatePassword } from '@/utils/validators';

/** The second step of the password recovery. The password is sent by the next step. */
export function SetPasswordRecover({ navigation, route }: ScreenProps<'setpasswordrecover'>) {
  // The route may come without params; both values are then undefined and are passed on as such.
  const { backTo, back } = route.params ?? {};
  const email = useStepEmail(navigation);
  const [passwords, setPasswords] = useCustomerState({ password: '', passwordConfirm: '' });
  const { password, passwordConfirm } = passwords;

  function openCodeStep(): void {
    // The route params below carry the e-mail but not the password, which travels through these
    // two calls. They run before the navigation so the data is in place when the next screen
    // opens.
    setUserData({ email, ...passwords });
    setUserDataLogin({ email, ...passwords });
    navigation.navigate('confirmcoderecoverpassword', { email, backTo, back });
  }

  // This exit stands after the hooks because React needs the same hooks to run on every render.
  if (!email) return null;
  return (
    <StepPage
      title={
        <>
          <Text family={fonts.regular}>Criar </Text>nova senha
        </>
      }
      subtitle="Sua nova senha precisa ser diferente de senhas anteriores e deve possuir pelo menos:"
    >
      <View style={styles.requirements}>
        {PASSWORD_REQUIREMENTS.map(([label, isMet]) => (
          <Text key={label} color={isMet(password) ? colors.greenLime : colors.red}>
            {`• ${label}`}
          </Text>
        ))}
      </View>
      <NewPasswordFields
        passwords={passwords}
        onChange={setPasswords}
        confirmLabel="Confirmar nova senha"
      />
      <View style={styles.mismatch}>
        <PasswordMismatch {...passwords} />
      </View>
      <StepButton disabled={!validatePassword(password, passwordConfirm)} onPress={openCodeStep}>
        Alterar senha
      </StepButton>
    </StepPage>
  );
}

/**
 * The minimum height holds the mismatch row open while it is empty, so a one-line notice does not
 * push the button down.
 */
const styles = StyleSheet.create({
  requirements: { gap: 4, marginBottom: 16 },
  mismatch: { minHeight: 18, marginTop: -8 },
});

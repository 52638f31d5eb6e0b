import { StyleSheet, View } from 'react-native';
import { SignUpField } from '../SignUpField';
import { PasswordChecklist } from './PasswordChecklist';
import { useAccountStep } from './useAccountStep';
import { focusField } from '@/components/Shared/InputForm';
import { CheckBox } from '@/components/Shared/CheckBox';
import { Text } from '@/components/Shared/Text';
import {
  EMAIL_INPUT,
  NEW_PASSWORD_INPUT,
  PasswordMismatch,
  StepButton,
  StepPage,
  stepStyles,
} from '@/components/Shop/Login/StepPage';
import {
  type PolicyKey,
  usePoliciesAndTerms,
} from '@/contexts/PoliciesAndTerms/PoliciesAndTermsProvider';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

const CONSENT =
  'Aceito receber informações por e-mail, sms, push, Whatsapp e browser push sobre produtos, benefícios. lançamentos e ofertas promocionais especiais da Norv.';

/** The second step of the sign-up: e-mail, phone, password and the marketing consent. */
export function SignUpPage(screen: ScreenProps<'signup'>) {
  const { control, password, passwordConfirm, ...step } = useAccountStep(screen);
  const { handlePoliciesAndTermsNavigation } = usePoliciesAndTerms();

  const policyLink = (key: PolicyKey, label: string) => (
    <Text
      onPress={() => handlePoliciesAndTermsNavigation(key, screen.navigation)}
      style={[stepStyles.link, styles.policy]}
    >
      {label}
    </Text>
  );

  return (
    <StepPage title="Criar conta" subtitle="Finalize seu Cadastro">
      <SignUpField
        {...EMAIL_INPUT}
        control={control}
        name="email"
        label="E-mail*"
        onSubmitEditing={() => focusField(control, 'phone')}
      />
      <SignUpField
        control={control}
        name="phone"
        label="Telefone*"
        mask="(99)99999-9900"
        hint="(99) 99999-9900"
        keyboardType="numeric"
        onSubmitEditing={() => focusField(control, 'password')}
      />
      <PasswordChecklist password={password} />
      <SignUpField
        {...NEW_PASSWORD_INPUT}
        control={control}
        name="password"
        label="Senha*"
        onSubmitEditing={() => focusField(control, 'passwordConfirm')}
      />
      <SignUpField
        {...NEW_PASSWORD_INPUT}
        control={control}
        name="passwordConfirm"
        label="Confirmar senha*"
        returnKeyType="send"
        submitBehavior="blurAndSubmit"
      />
      <View style={styles.mismatch}>
        <PasswordMismatch {...{ password, passwordConfirm }} />
      </View>
      <View style={styles.consent}>
        <CheckBox
          value={step.isLGPDOptIn}
          onChange={step.toggleOptIn}
          label={CONSENT}
          labelStyle={styles.small}
          checkColor={step.isLGPDOptIn ? colors.primaryColor : colors.inputBorder}
          alignItems="flex-start"
          borderRadius={2}
          borderWidth={1}
        />
      </View>
      <Text style={[styles.small, styles.terms]}>Ao criar sua conta, você concorda com nossos</Text>
      <View style={styles.policies}>
        {policyLink('use-terms', 'Termos de uso')}
        <Text style={styles.small}>e</Text>
        {policyLink('privacy-policy', 'Política de privacidade')}
      </View>
      <StepButton disabled={!step.canSubmit} isBusy={step.isBusy} onPress={step.submit}>
        Criar conta
      </StepButton>
    </StepPage>
  );
}

const styles = StyleSheet.create({
  // Takes the place of the confirmation's own error line, which is empty whenever this one shows.
  mismatch: { minHeight: 18, marginTop: -18 },
  // Cancels the check box's indent.
  consent: { marginLeft: -15, marginVertical: 16 },
  small: { color: colors.blackGray, fontSize: fontSizes.smallText },
  terms: { textAlign: 'center' },
  policies: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  policy: { paddingVertical: 6, textDecorationLine: 'underline' },
});

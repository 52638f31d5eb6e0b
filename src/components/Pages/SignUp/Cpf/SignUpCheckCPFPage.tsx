/*
 * Draws the CPF step and leaves its logic to `useCpfStep`, which supplies the form control, the
 * messages and the actions. The return key leads through the fields in order, from first name to
 * birth date. A CPF that is already registered changes the notice below its field and adds a link
 * to the login.
 */
import { StyleSheet } from 'react-native';
import { SignUpField } from '../SignUpField';
import { useCpfStep } from './useCpfStep';
import { focusField } from '@/components/Shared/InputForm';
import { Text } from '@/components/Shared/Text';
import { StepButton, StepPage, stepStyles } from '@/components/Shop/Login/StepPage';
import { REGISTERED_CPF_MESSAGE } from '@/contexts/SignUp/signUpMessages';
import type { ScreenProps } from '@/navigation/params';
import { useOpeningKey } from '@/navigation/useOpeningKey';

/** The first step of the sign-up: name, CPF and birth date. */
export function SignUpCheckCPFPage(screen: ScreenProps<'signupcpf'>) {
  // A new key makes React mount a new `CpfForm`, so the typed fields, the refusal and the CPF
  // search start over.
  return <CpfForm key={useOpeningKey(screen.route.params)} {...screen} />;
}

/**
 * The hook is called here and not in the page, because a new key resets only the state below it.
 */
function CpfForm(screen: ScreenProps<'signupcpf'>) {
  // `refusal` is shown under the CPF field even when it concerns the birth date, and the
  // registered message takes precedence over it.
  const { control, isRegistered, ...step } = useCpfStep(screen);
  return (
    <StepPage title="Criar conta" subtitle="Junte-se a nós e comece sua jornada">
      <SignUpField
        control={control}
        name="firstName"
        label="Nome*"
        autoComplete="given-name"
        autoCapitalize="words"
        onSubmitEditing={() => focusField(control, 'lastName')}
      />
      <SignUpField
        control={control}
        name="lastName"
        label="Sobrenome*"
        autoComplete="family-name"
        autoCapitalize="words"
        onSubmitEditing={() => focusField(control, 'document')}
      />
      <SignUpField
        control={control}
        name="document"
        label="CPF*"
        mask="999.999.999-99"
        hint="123.125.584-87"
        keyboardType="numeric"
        notice={isRegistered ? REGISTERED_CPF_MESSAGE : step.refusal}
        onSubmitEditing={() => focusField(control, 'birthDate')}
      />
      <SignUpField
        control={control}
        name="birthDate"
        label="Data de nascimento*"
        mask="99/99/9999"
        hint="01/01/2000"
        keyboardType="numeric"
        submitBehavior="blurAndSubmit"
      />
      {isRegistered && (
        <Text onPress={step.openLogin} style={[stepStyles.link, styles.login]}>
          Realize o login ou recupere a senha
        </Text>
      )}
      <StepButton disabled={!step.canContinue} isBusy={step.isSubmitting} onPress={step.submit}>
        Continuar
      </StepButton>
    </StepPage>
  );
}

const styles = StyleSheet.create({ login: { alignSelf: 'flex-start', paddingVertical: 8 } });

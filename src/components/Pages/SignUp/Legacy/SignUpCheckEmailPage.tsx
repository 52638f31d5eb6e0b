/*
 * Posts the typed e-mail as a guest record. The e-mail lives in the state of the screen, and the
 * button hands it to `createGuestRecord` through `useSubmit`, with no validation on the way.
 */
import { NorvButton } from '@/components/Shared/NorvButton';
import { NorvInput } from '@/components/Shared/NorvInput';
import { Text } from '@/components/Shared/Text';
import { EMAIL_INPUT, StepPage } from '@/components/Shop/Login/StepPage';
import { createGuestRecord } from '@/services/customers/signUp';
import { useCustomerState } from '@/stores/useCustomerState';
import { fonts } from '@/theme/fonts';
import { useSubmit } from '@/stores/useSubmit';

/** A former sign-up screen that nothing links to. It shows no result, not even a failure. */
export function SignUpCheckEmailPage() {
  const [email, setEmail] = useCustomerState<string>();
  // The catch turns a failed post into `undefined`, so no rejection reaches `useSubmit` and the
  // screen stays as it is.
  const { submit } = useSubmit(() => createGuestRecord({ email }).catch(() => undefined));
  return (
    <StepPage
      title={
        <>
          Criação de Conta<Text family={fonts.regular}> na Norv Store.</Text>
        </>
      }
      subtitle="Seja bem-vindo!"
    >
      <NorvInput
        {...EMAIL_INPUT}
        label="E-mail"
        returnKeyType="send"
        inputValue={email}
        onChange={setEmail}
      />
      <NorvButton onPress={() => submit()}>Enviar</NorvButton>
    </StepPage>
  );
}

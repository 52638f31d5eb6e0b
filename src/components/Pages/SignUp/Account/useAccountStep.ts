/*
 * Runs the account step of the sign-up. The previous step's record arrives in `route.params.data`
 * and is merged with the typed values only at submit. A submit looks for an existing registration
 * of the e-mail, has the code sent through `sendSignUpCode`, and then opens the code step with the
 * same `backTo` and `back`.
 */
import { yupResolver } from '@hookform/resolvers/yup';
import { useEffect, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { sendSignUpCode } from '../sendSignUpCode';
import { accountStepRules } from '../signUpRules';
import { handleRequestError } from '@/components/Shared/messages';
import { SIGN_UP_LOG_TAG } from '@/contexts/SignUp/signUpMessages';
import { hasDocumentRegistered } from '@/contexts/SignUp/SignUpProvider';
import type { ScreenProps } from '@/navigation/params';
import { snackbars } from '@/platform/snackbar';
import { sendLog } from '@/services/admin/sendLog';
import { fetchInvalidEmailDomains } from '@/services/customers/signUp';
import { useForm } from '@/stores/useForm';
import { useLoad } from '@/stores/useLoad';
import { useSubmit } from '@/stores/useSubmit';
import { validatePassword } from '@/utils/validators';

const EMPTY = { email: '', phone: '', password: '', passwordConfirm: '' };

export function useAccountStep({ navigation, route }: ScreenProps<'signup'>) {
  const { data, backTo, back } = route.params;
  const [isLGPDOptIn, setIsLGPDOptIn] = useState(false);
  const [isBusy, setIsBusy] = useState(false);

  // If the list fails to load, no domain is blocked.
  const { data: blockedDomains } = useLoad(fetchInvalidEmailDomains, []);
  const { control, formState, getValues, handleSubmit, trigger } = useForm({
    defaultValues: EMPTY,
    mode: 'onChange',
    resolver: yupResolver(accountStepRules(blockedDomains)),
  });
  // An e-mail typed before the list arrives was checked against an empty one, so it is validated
  // again here. An empty field is skipped, which keeps the "required" error from showing before
  // the customer types.
  useEffect(() => {
    if (blockedDomains && getValues('email')) void trigger('email');
  }, [blockedDomains, getValues, trigger]);

  const [password, passwordConfirm] = useWatch({ control, name: ['password', 'passwordConfirm'] });

  const { submit } = useSubmit(async (values: typeof EMPTY) => {
    // Dismiss the previous attempt's error message.
    snackbars.dismiss();
    try {
      if (await hasDocumentRegistered(values.email)) {
        return handleRequestError('Email já cadastrado');
      }
      setIsBusy(true);
      // `data` comes after `values`, so its keys win, and `phone` is set after both: 11987654321
      // is sent as +5511987654321.
      await sendSignUpCode({
        ...values,
        ...data,
        phone: `+55${values.phone}`,
        isLGPDOptIn,
        documentType: 'cpf',
        origemCadastro: 'zuvido',
      });
      // The customer may have left during the requests, and a late answer must not pull them to
      // the code step.
      if (navigation.isFocused()) navigation.navigate('signupsetcode', { backTo, back });
    } catch (error) {
      sendLog(error, SIGN_UP_LOG_TAG);
      handleRequestError();
    } finally {
      setIsBusy(false);
    }
  });

  // A field not yet validated has no error here; `handleSubmit` still runs all the rules before it
  // calls `submit`.
  const hasErrors = Object.keys(formState.errors).length > 0;
  return {
    control,
    password,
    passwordConfirm,
    isLGPDOptIn,
    toggleOptIn: () => setIsLGPDOptIn(!isLGPDOptIn),
    isBusy,
    canSubmit: validatePassword(password, passwordConfirm) && !hasErrors,
    submit: () => void handleSubmit(submit)(),
  };
}

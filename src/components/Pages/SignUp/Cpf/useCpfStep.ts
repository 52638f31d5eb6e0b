import { yupResolver } from '@hookform/resolvers/yup';
import { useEffect, useRef, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { cpfStepRules } from '../signUpRules';
import { handleRequestError } from '@/components/Shared/messages';
import {
  CPF_BIRTH_DATE_MISMATCH_MESSAGE,
  SERPRO_UNAVAILABLE_MESSAGE,
  SIGN_UP_LOG_TAG,
  UNDERAGE_MESSAGE,
} from '@/contexts/SignUp/signUpMessages';
import type { ScreenProps } from '@/navigation/params';
import { snackbars } from '@/platform/snackbar';
import { sendLog } from '@/services/admin/sendLog';
import { checkCPF, consultCPF } from '@/services/customers/signUp';
import { useForm } from '@/stores/useForm';
import { useLoad } from '@/stores/useLoad';
import { isAdult } from '@/utils/ageRules';
import { parseBirthDate, toRecordDate } from '@/utils/birthDate';
import { extractNumbers, parseDateOnly } from '@/utils/formatters';
import { useSubmit } from '@/stores/useSubmit';

const EMPTY = { firstName: '', lastName: '', document: '', birthDate: '' };

function reportUnavailable({ status, code }: { status?: number; code?: string }): void {
  const message = `Consulta SERPRO indisponível (status: ${status ?? '-'}, code: ${code ?? '-'})`;
  sendLog(new Error(message), `${SIGN_UP_LOG_TAG} - Consulta SERPRO`);
  handleRequestError(SERPRO_UNAVAILABLE_MESSAGE);
}

export function useCpfStep({ navigation, route }: ScreenProps<'signupcpf'>) {
  const { backTo, back } = route.params ?? {};
  const { control, formState, handleSubmit } = useForm({
    defaultValues: EMPTY,
    mode: 'onChange',
    resolver: yupResolver(cpfStepRules),
  });
  const [document, birthDate] = useWatch({ control, name: ['document', 'birthDate'] });

  // `submit` repeats a failed search and reads its outcome here: its `search` is of an earlier render.
  const latest = useRef<Awaited<ReturnType<typeof checkCPF>>>(undefined);
  const search = useLoad(() => checkCPF(document), [document], {
    onSuccess: (records) => (latest.current = records),
    onError: () => (latest.current = undefined),
  });
  // While the search runs or after it failed, the CPF is neither free nor registered.
  const found = search.data;
  const isFree = Array.isArray(found) && found.length === 0;
  const isRegistered = Array.isArray(found) && found.length > 0;

  // Editing the CPF or the date removes the refusal and drops the registry's pending response.
  const [refusal, setRefusal] = useState<string>();
  const edits = useRef(0);
  useEffect(
    () => () => {
      edits.current += 1;
      setRefusal(undefined);
    },
    [document, birthDate],
  );

  const { submit, isSubmitting } = useSubmit(async (values: typeof EMPTY) => {
    const birth = parseBirthDate(values.birthDate);
    if (!birth || !isAdult(birth)) return setRefusal(UNDERAGE_MESSAGE);

    const editsBefore = edits.current;
    // Dismiss the previous attempt's error message.
    snackbars.dismiss();
    if (search.error) {
      await search.reload();
      if (edits.current !== editsBefore) return;
      if (!latest.current) return handleRequestError(SERPRO_UNAVAILABLE_MESSAGE);
      // The CPF field now says that it is registered.
      if (latest.current === true || latest.current.length) return;
    }
    const result = await consultCPF(values.document, birth);
    if (edits.current !== editsBefore) return;
    if (result.status === 'unavailable') return reportUnavailable(result.reason);
    if (result.status === 'mismatch') return setRefusal(CPF_BIRTH_DATE_MISMATCH_MESSAGE);

    const registryBirth = parseDateOnly(result.data.nascimento);
    if (!registryBirth || !isAdult(registryBirth)) return setRefusal(UNDERAGE_MESSAGE);
    const data = {
      ...values,
      document: extractNumbers(values.document),
      birthDate: toRecordDate(values.birthDate),
    };
    if (navigation.isFocused()) navigation.navigate('signup', { data, backTo, back });
  });

  return {
    control,
    isRegistered,
    refusal,
    isSubmitting,
    /** Also after a failed search, which the press repeats. */
    canContinue:
      (isFree || Boolean(search.error)) && !refusal && Object.keys(formState.errors).length === 0,
    submit: () => void handleSubmit(submit)(),
    openLogin: () => navigation.navigate('login', { backTo, back }),
  };
}

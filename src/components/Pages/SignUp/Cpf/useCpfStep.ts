/*
 * Checks a customer's CPF and age before the account step opens. Each change of the CPF starts a
 * search for an existing registration, and a submit waits for that search before it consults the
 * registry. A counter of edits ties every answer to the values it was asked for, so a late one is
 * dropped. Refusals stay in state until the CPF or the date changes.
 */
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
import { validateCPF } from '@/utils/validators';

const EMPTY = { firstName: '', lastName: '', document: '', birthDate: '' };

/**
 * The log gets the status and code, with "-" for a missing one, while the customer sees only the
 * general message.
 */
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

  /** The search for the CPF that is in the field. */
  const searching = useRef<ReturnType<typeof checkCPF>>(undefined);
  // The promise is kept so that `submit` can wait for this same request instead of starting
  // another.
  const search = useLoad(() => (searching.current = checkCPF(document)), [document]);
  const isRegistered = Array.isArray(search.data) && search.data.length > 0;

  // Editing the CPF or the date removes the refusal and drops the registry's pending response.
  const [refusal, setRefusal] = useState<string>();
  // A ref, because a running `submit` has to see edits made after it started; state would keep the
  // value of its own render.
  const edits = useRef(0);
  // Only the cleanup does work, so nothing happens on the first render, but leaving the screen
  // also counts as an edit.
  useEffect(
    () => () => {
      edits.current += 1;
      setRefusal(undefined);
    },
    [document, birthDate],
  );

  const { submit, isSubmitting } = useSubmit(async (values: typeof EMPTY) => {
    const birth = parseBirthDate(values.birthDate);
    // The typed date is checked first, so a minor causes no registry request.
    if (!birth || !isAdult(birth)) return setRefusal(UNDERAGE_MESSAGE);

    const editsBefore = edits.current;
    // Dismiss the previous attempt's error message.
    snackbars.dismiss();
    // This has to come before the await, which then picks up the promise of the repeated search.
    if (search.error) void search.reload();
    // A failed search becomes `undefined` and ends in the unavailable message.
    const found = await searching.current?.catch(() => undefined);
    if (edits.current !== editsBefore) return;
    if (!found) return handleRequestError(SERPRO_UNAVAILABLE_MESSAGE);
    // The CPF field now says that it is registered.
    if (found === true || found.length) return;

    const result = await consultCPF(values.document, birth);
    if (edits.current !== editsBefore) return;
    if (result.status === 'unavailable') return reportUnavailable(result.reason);
    if (result.status === 'mismatch') return setRefusal(CPF_BIRTH_DATE_MISMATCH_MESSAGE);

    // The registry's date has to pass too, and a missing or unreadable one is refused like a
    // minor's.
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
    /** The press waits for a search that is still running, and repeats one that failed. */
    canContinue:
      validateCPF(document) &&
      !isRegistered &&
      !refusal &&
      Object.keys(formState.errors).length === 0,
    submit: () => void handleSubmit(submit)(),
    openLogin: () => navigation.navigate('login', { backTo, back }),
  };
}

/*
 * Holds the state of the age verification form and carries a check from input to stored result.
 * requestValidation runs the rules and opens the confirmation; submit then sends the data, sets
 * the feedback and updates the customer's record in the login session. On opening, a pending
 * status is also compared with the back end. Both paths set the same feedback, so the slower one
 * must not overwrite a verification.
 */
import { yupResolver } from '@hookform/resolvers/yup';
import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { ageFormRules } from './ageFormRules';
import { currentRecord } from '@/contexts/AgeVerification/AgeVerificationContext';
import { updateUserData } from '@/contexts/Login/loginSession';
import { reloadSession } from '@/contexts/Login/reloadSession';
import { keyboard } from '@/platform/keyboard';
import {
  type AgeVerificationResult,
  getAgeVerificationStatus,
  validateAgeVerification,
} from '@/services/customers/ageVerification';
import { sameCustomer } from '@/services/session/currentCustomer';
import { useForm } from '@/stores/useForm';
import { useLoad } from '@/stores/useLoad';
import {
  isAgeVerificationBlocked,
  isAgeVerificationPending,
  isUnderageUser,
} from '@/utils/ageRules';
import { parseBirthDate, toRecordDate } from '@/utils/birthDate';
import { extractNumbers, formatCPF, formatDateOnly } from '@/utils/formatters';
import { useDidMountEffect } from '@/components/Shared/useDidMountEffect';
import { useSubmit } from '@/stores/useSubmit';

/** The outcome of the last check. */
export type Feedback = AgeVerificationResult['status'];

/**
 * Picks the message shown on opening. A customer with an earlier mismatch starts without one,
 * since nothing has been checked during this visit.
 */
function feedbackOf(status?: string | null): Feedback | undefined {
  if (status === 'verified') return status;
  return isAgeVerificationBlocked(status) ? 'blocked' : undefined;
}

export function useAgeVerificationForm() {
  // A snapshot from the first render: later calls of updateUserData change neither the default
  // values nor `status`.
  const [record] = useState(currentRecord);
  const status = record.ageVerificationStatus;
  const [feedback, setFeedback] = useState(feedbackOf(status));
  const [attemptsRemaining, setAttemptsRemaining] = useState<number>();
  const [highlightFields, setHighlightFields] = useState(false);
  const [dialog, setDialog] = useState<'confirm' | 'exhausted' | 'underage'>();
  const isLocked = feedback === 'verified' || feedback === 'alreadyVerified';

  // With 'onSubmit', typing doesn't run the rules again after a failed submit, so an error would
  // stay until the next one. onEdit below clears it instead.
  const { control, formState, handleSubmit, clearErrors, setFocus } = useForm({
    defaultValues: {
      document: formatCPF(record.document),
      birthDate: formatDateOnly(record.birthDate),
    },
    reValidateMode: 'onSubmit',
    resolver: yupResolver(ageFormRules),
  });
  const [document, birthDate] = useWatch({ control, name: ['document', 'birthDate'] });

  // Clears the error of the edited field only, but the highlight of both, because the back end
  // rejected the two values as a pair.
  function onEdit(field: 'document' | 'birthDate'): void {
    clearErrors(field);
    setHighlightFields(false);
  }
  useDidMountEffect(() => onEdit('document'), [document]);
  useDidMountEffect(() => onEdit('birthDate'), [birthDate]);

  // The record's status may be stale: a block starts and ends on the back end.
  useLoad(isAgeVerificationPending(status) && getAgeVerificationStatus, [], {
    onSuccess(result) {
      // A slow response must not undo a verification.
      if (isLocked) return;
      if (result.status === 'blocked') setFeedback('blocked');
      if (result.status !== 'mismatch') return;
      setAttemptsRemaining(result.attemptsRemaining);
      // Handles a block that has ended. Opened as 'blocked' and answered with 'mismatch', the form
      // loses its message, its button works again and the record is corrected. A customer who
      // opened with 'mismatch' just gets the count.
      if (!isAgeVerificationBlocked(status)) return;
      setFeedback(undefined);
      updateUserData({ ageVerificationStatus: 'mismatch' });
    },
  });

  const { submit, isSubmitting } = useSubmit(async () => {
    setDialog(undefined);
    const birth = parseBirthDate(birthDate);
    if (!birth) return;
    // Removes the previous outcome before the request, so an old message isn't read as the new
    // one.
    setFeedback(undefined);
    // Remembers who is signed in before the first wait. It is asked again after each wait, since a
    // late response must not be written to the record of another customer who has signed in
    // meanwhile.
    const isSameCustomer = sameCustomer();
    const result = await validateAgeVerification(document, birth);
    if (!isSameCustomer()) return;
    if (result.status === 'alreadyVerified') {
      // The response that said so was lost, and the purchase restriction reads the record.
      updateUserData({ ageVerificationStatus: 'verified' });
      // Runs after the status is stored, so the customer counts as verified even if the reload
      // fails.
      await reloadSession();
      if (!isSameCustomer()) return;
    }

    setFeedback(result.status);
    if (result.status === 'verified') {
      // Built from the values just sent, not from the snapshot: "693.147.180-50" is stored as
      // "69314718050". The age check below needs this new birth date.
      const verified = {
        document: extractNumbers(document),
        birthDate: toRecordDate(birthDate),
        ageVerificationStatus: result.status,
        ageAdultSince: result.ageAdultSince,
      };
      updateUserData(verified);
      if (isUnderageUser(verified)) setDialog('underage');
    } else if (result.status === 'mismatch') {
      setAttemptsRemaining(result.attemptsRemaining);
      setHighlightFields(true);
    } else if (result.status === 'blocked') {
      // The fields are marked and the dialog opened here; the disabled button follows from the
      // 'blocked' feedback.
      setHighlightFields(true);
      setDialog('exhausted');
      updateUserData({ ageVerificationStatus: 'blocked' });
    }
  });

  return {
    control,
    errors: formState.errors,
    setFocus,
    accountName: [record.firstName, record.lastName].filter(Boolean).join(' '),
    document,
    birthDate,
    feedback,
    attemptsRemaining,
    highlightFields: highlightFields && feedback !== 'verified',
    isLocked,
    isBlocked: feedback === 'blocked',
    isSubmitting,
    dialog,
    closeDialog: () => setDialog(undefined),
    // Sends nothing. The dialog opens only if the rules pass, and the keyboard is dismissed first
    // so that it doesn't cover the dialog.
    requestValidation: () =>
      void handleSubmit(() => {
        keyboard.dismiss();
        setDialog('confirm');
      })(),
    submit: () => void submit(),
  };
}

/**
 * Derived from the hook, so a field added to its result reaches AgeField and FeedbackMessage
 * without a second declaration.
 */
export type AgeForm = ReturnType<typeof useAgeVerificationForm>;

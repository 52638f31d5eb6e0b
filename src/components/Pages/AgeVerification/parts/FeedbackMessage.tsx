/*
 * Turns the outcome of a check into a coloured message and, unless it is a success, moves the
 * screen reader to it. The form supplies the remaining attempts and the open dialog, which decide
 * the text and the moment of the focus move.
 */
import { type ComponentRef, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import type { AgeForm, Feedback } from '../useAgeVerificationForm';
import { Message } from '@/components/Shared/Message';
import {
  ALREADY_VERIFIED_MESSAGE,
  ATTEMPTS_EXHAUSTED_MESSAGE,
  attemptsRemainingMessage,
  CPF_ALREADY_LINKED_MESSAGE,
  SERPRO_UNAVAILABLE_NOTICE,
  VALIDATION_MISMATCH_MESSAGE,
  VALIDATION_SUCCESS_MESSAGE,
} from '@/contexts/AgeVerification/ageTexts';
import { MODAL_HANDOFF_DELAY } from '@/contexts/AgeVerification/useSettledFlag';
import { screenReader } from '@/platform/screenReader';
import { clock } from '@/utils/clock';

/**
 * The Record type demands an entry for every status, so a new one doesn't compile until it has a
 * message.
 */
const MESSAGES: Record<Feedback, [variant: 'success' | 'danger' | 'alert', text: string]> = {
  verified: ['success', VALIDATION_SUCCESS_MESSAGE],
  mismatch: ['danger', VALIDATION_MISMATCH_MESSAGE],
  blocked: ['danger', ATTEMPTS_EXHAUSTED_MESSAGE],
  unavailable: ['alert', SERPRO_UNAVAILABLE_NOTICE],
  conflict: ['danger', CPF_ALREADY_LINKED_MESSAGE],
  alreadyVerified: ['alert', ALREADY_VERIFIED_MESSAGE],
};

/** The outcome of the last check. Anything but a success takes the screen reader's focus. */
export function FeedbackMessage({ form, feedback }: { form: AgeForm; feedback: Feedback }) {
  const { attemptsRemaining, dialog } = form;
  const [variant, message] = MESSAGES[feedback];
  // Compares with undefined because a count of 0 is a real value and must still be shown.
  const hasCount = feedback === 'mismatch' && attemptsRemaining !== undefined;
  const text = hasCount ? `${message} ${attemptsRemainingMessage(attemptsRemaining)}` : message;
  const role = feedback === 'verified' ? 'status' : 'alert';

  const box = useRef<ComponentRef<typeof View>>(null);
  // The exhausted dialog keeps the focus while it is open. Closing it turns this true, which runs
  // the effect and brings the focus here.
  const takesFocus = role === 'alert' && dialog !== 'exhausted';
  // The value returned by clock.after serves as the effect's cleanup. With `text` as a dependency,
  // a changed count moves the focus again.
  useEffect(() => {
    if (!takesFocus) return;
    // A closing dialog holds the focus until it is gone.
    return clock.after(MODAL_HANDOFF_DELAY, () => box.current && screenReader.focus(box.current));
  }, [takesFocus, text]);

  return (
    <Message ref={box} variant={variant} role={role}>
      {text}
    </Message>
  );
}

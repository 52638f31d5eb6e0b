import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { CARD_MASKS, cardErrors, type CardFieldName, isFull, NO_CARD } from './typedCard';
import { keepCaret } from '@/components/Shared/NorvInput/keepCaret';
import type { TextInputHandle } from '@/components/Shared/TextInput';
import { usePaymentContext } from '@/contexts/Payment/paymentState';
import { keyboard } from '@/platform/keyboard';
import { clock } from '@/utils/clock';

const FOLLOWING: Partial<Record<CardFieldName, CardFieldName>> = {
  cardNumber: 'holderName',
  holderName: 'expiration',
  expiration: 'cvv',
};

/** Keeps a browser's caret in place when the middle of a masked value is edited. */
function keepCaretWithin(input?: unknown): void {
  const { selectionStart, value } = (input ?? {}) as Partial<HTMLInputElement>;
  if (selectionStart !== value?.length) keepCaret({ target: input });
}

/** A closing sheet gives the focus back to the button that was pressed before it opened. */
const SHEET_CLOSING_MS = 400;

/** Calls `showCard` when the customer has closed the sheet that told of a refused card. */
function useAfterRefusal(showCard: () => void): void {
  const isRefused = usePaymentContext((state) => state.cardPaymentError);
  const show = useEffectEvent(showCard);
  useEffect(
    () => (isRefused ? () => void clock.after(SHEET_CLOSING_MS, () => show()) : undefined),
    [isRefused],
  );
}

/** The card form's state, which is discarded on unmount. */
export function useCardForm() {
  const [card, setCard] = useState(NO_CARD);
  // Autofill changes all fields before the next render.
  const latest = useRef(card);
  const [checked, setChecked] = useState<readonly CardFieldName[]>([]);
  const inputs = useRef<Partial<Record<CardFieldName, TextInputHandle | null>>>({});
  const errors = cardErrors(card);
  useAfterRefusal(() => inputs.current.cardNumber?.focus());

  const check = (name: CardFieldName) => setChecked((names) => [...new Set([...names, name])]);

  /** Focuses the next field, unless it is already filled in. */
  function moveOn(name: CardFieldName): void {
    const following = FOLLOWING[name];
    if (!following) keyboard.dismiss();
    else if (!latest.current[following]) inputs.current[following]?.focus();
  }

  return {
    card,
    isValid: Object.keys(errors).length === 0,

    fieldProps: (name: CardFieldName) => ({
      inputValue: card[name],
      /** An error shows only after the field was left or is full. */
      error: checked.includes(name) ? errors[name] : undefined,
      parentRef: (input: TextInputHandle | null) => {
        inputs.current[name] = input;
      },
      onChange(text: string): void {
        const typed = { ...latest.current, [name]: CARD_MASKS[name](text, latest.current) };
        latest.current = typed;
        if (name !== 'holderName') keepCaretWithin(inputs.current[name]);
        setCard(typed);
        if (name === 'holderName') check(name);
        if (!isFull[name](typed)) return;
        check(name);
        if (!cardErrors(typed)[name]) moveOn(name);
      },
      onBlur: () => check(name),
      onSubmitEditing: () => moveOn(name),
    }),
  };
}

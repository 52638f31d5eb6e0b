import { useRef, useState } from 'react';
import { CARD_MASKS, cardFaults, type CardFieldName, isFull, NO_CARD } from './typedCard';
import { keepCaret } from '@/components/Shared/NorvInput/keepCaret';
import type { TextInputHandle } from '@/components/Shared/TextInput';
import { keyboard } from '@/platform/keyboard';

const FOLLOWING: Partial<Record<CardFieldName, CardFieldName>> = {
  cardNumber: 'holderName',
  holderName: 'expiration',
  expiration: 'cvv',
};

/** Corrections in the middle of a number must not send a browser's caret to its end. */
function keepCaretWithin(input?: unknown): void {
  const { selectionStart, value } = (input ?? {}) as Partial<HTMLInputElement>;
  if (selectionStart !== value?.length) keepCaret({ target: input });
}

/** The card as it is typed. It is kept nowhere else, and goes with the form. */
export function useCardForm() {
  const [card, setCard] = useState(NO_CARD);
  // A device that fills the form in changes all fields before any of them is drawn again.
  const latest = useRef(card);
  const [checked, setChecked] = useState<readonly CardFieldName[]>([]);
  const inputs = useRef<Partial<Record<CardFieldName, TextInputHandle | null>>>({});
  const faults = cardFaults(card);

  const check = (name: CardFieldName) => setChecked((names) => [...new Set([...names, name])]);

  /** To the next field, unless it has been filled in before. */
  function moveOn(name: CardFieldName): void {
    const following = FOLLOWING[name];
    if (!following) keyboard.dismiss();
    else if (!latest.current[following]) inputs.current[following]?.focus();
  }

  return {
    card,
    isValid: Object.keys(faults).length === 0,

    fieldProps: (name: CardFieldName) => ({
      inputValue: card[name],
      /** A field is only complained of once it has been left, or can take no more. */
      error: checked.includes(name) ? faults[name] : undefined,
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
        if (!cardFaults(typed)[name]) moveOn(name);
      },
      onBlur: () => check(name),
      onSubmitEditing: () => moveOn(name),
    }),
  };
}

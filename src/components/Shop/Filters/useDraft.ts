import { useState } from 'react';

/** A copy to be changed in an open sheet. Every opening begins with what holds by then. */
export function useDraft<Value>(value: Value, isOpen: boolean) {
  const [draft, setDraft] = useState(value);
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    if (isOpen) setDraft(value);
  }
  return [draft, setDraft] as const;
}

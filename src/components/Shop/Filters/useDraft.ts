import { useState } from 'react';

/** An editable copy of `value` for a sheet. It is reset to `value` each time the sheet opens. */
export function useDraft<Value>(value: Value, isOpen: boolean) {
  const [draft, setDraft] = useState(value);
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    if (isOpen) setDraft(value);
  }
  return [draft, setDraft] as const;
}

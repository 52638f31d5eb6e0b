import { useRef, useState } from 'react';

/**
 * Wraps a button's action so that presses are ignored while it runs, including a second press in
 * the same frame. The action handles its own errors.
 */
export function useSubmit<Args extends unknown[]>(action: (...args: Args) => Promise<unknown>) {
  const isRunning = useRef(false);
  const [isSubmitting, setIsSubmitting] = useState(false);

  async function submit(...args: Args): Promise<void> {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsSubmitting(true);
    try {
      await action(...args);
    } finally {
      isRunning.current = false;
      setIsSubmitting(false);
    }
  }

  return { submit, isSubmitting };
}

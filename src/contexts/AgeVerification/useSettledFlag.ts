import { useEffect, useState } from 'react';
import { clock } from '@/utils/clock';

/** Between one dialog going away and the next one coming: two at once confuse a phone. */
export const MODAL_HANDOFF_DELAY = 400;

/** True once the flag has stayed true for the delay; one that is true from the start counts at once. */
export function useSettledFlag(flag: boolean, delay = MODAL_HANDOFF_DELAY): boolean {
  const [isSettled, setIsSettled] = useState(flag);
  if (!flag && isSettled) setIsSettled(false);

  useEffect(() => {
    if (!flag || isSettled) return;
    return clock.after(delay, () => setIsSettled(true));
  }, [flag, isSettled, delay]);

  return flag && isSettled;
}

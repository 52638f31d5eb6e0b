import { useEffect, useState } from 'react';
import { clock } from '@/utils/clock';

/** The pause between an age dialog and a gated modal, in either order. */
export const MODAL_HANDOFF_DELAY = 400;

/** True once the flag has stayed true for `delay`, or at once if it is true at mount. */
export function useSettledFlag(flag: boolean, delay = MODAL_HANDOFF_DELAY): boolean {
  const [isSettled, setIsSettled] = useState(flag);
  if (!flag && isSettled) setIsSettled(false);

  useEffect(() => {
    if (!flag || isSettled) return;
    return clock.after(delay, () => setIsSettled(true));
  }, [flag, isSettled, delay]);

  return flag && isSettled;
}

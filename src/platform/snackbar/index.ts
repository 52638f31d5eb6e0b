import { observed } from '../observed';
import { clock } from '@/utils/clock';

export interface Snackbar {
  text: string;
  backgroundColor?: string;
  /** In milliseconds; the phone's long duration when missing. */
  duration?: number;
}

const LONG_DURATION = 2750;

const shown = observed<Snackbar | null>(null);
let cancelTimer: (() => void) | undefined;

/** Shows a short message at the foot of the screen, in place of one that is still there. */
export function showSnackbar(snackbar: Snackbar): void {
  cancelTimer?.();
  cancelTimer = clock.after(snackbar.duration ?? LONG_DURATION, snackbars.dismiss);
  shown.set(snackbar);
}

/** For the kit's host, which draws the one to be seen now. */
export const snackbars = {
  current: shown.current,
  subscribe: shown.subscribe,
  dismiss() {
    cancelTimer?.();
    shown.set(null);
  },
};

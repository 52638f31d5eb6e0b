import { observed } from '../observed';
import { clock } from '@/utils/clock';

export interface Snackbar {
  text: string;
  backgroundColor?: string;
  /** In milliseconds; the phone's long duration when missing. */
  duration?: number;
}

export const SHORT_DURATION = 1500;
const LONG_DURATION = 2750;

const shown = observed<Snackbar | null>(null);
let cancelTimer: (() => void) | undefined;

/** Shows a message at the bottom of the screen, replacing the current one. */
export function showSnackbar(snackbar: Snackbar): void {
  cancelTimer?.();
  cancelTimer = clock.after(snackbar.duration ?? LONG_DURATION, snackbars.dismiss);
  shown.set(snackbar);
}

/** For the host component, which renders the current snackbar. */
export const snackbars = {
  current: shown.current,
  subscribe: shown.subscribe,
  dismiss() {
    cancelTimer?.();
    shown.set(null);
  },
};

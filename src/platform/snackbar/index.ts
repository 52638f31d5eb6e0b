import { observed } from '../observed';

export interface Snackbar {
  text: string;
  backgroundColor?: string;
  /** In milliseconds; the phone's long duration when missing. */
  duration?: number;
}

const LONG_DURATION = 2750;

const shown = observed<Snackbar | null>(null);
let end: ReturnType<typeof setTimeout>;

/** Shows a short message at the foot of the screen, in place of one that is still there. */
export function showSnackbar(snackbar: Snackbar): void {
  clearTimeout(end);
  end = setTimeout(snackbars.dismiss, snackbar.duration ?? LONG_DURATION);
  shown.set(snackbar);
}

/** For the kit's host, which draws the one to be seen now. */
export const snackbars = {
  current: shown.current,
  subscribe: shown.subscribe,
  dismiss() {
    clearTimeout(end);
    shown.set(null);
  },
};

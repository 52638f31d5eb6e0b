import { observed } from '../observed';

export interface DialogButton {
  label: string;
  onPress?(): void;
}

export interface Dialog {
  title: string;
  text?: string;
  /** One or two. Of two, the first one declines. The back key acts as the first one. */
  buttons: DialogButton[];
}

const waiting = observed<readonly Dialog[]>([]);

/** Shows a modal dialog. A second dialog waits until the first is closed. */
export function showDialog(dialog: Omit<Dialog, 'buttons'> & Partial<Dialog>): void {
  waiting.set([...waiting.current(), { buttons: [{ label: 'OK' }], ...dialog }]);
}

/** For the host component, which renders the current dialog. */
export const dialogs = {
  current: (): Dialog | null => waiting.current()[0] ?? null,
  subscribe: waiting.subscribe,
  /** Closes the current dialog, then runs the pressed button's handler. */
  dismiss(pressed?: DialogButton) {
    waiting.set(waiting.current().slice(1));
    pressed?.onPress?.();
  },
};

import { observed } from '../observed';

export interface DialogButton {
  label: string;
  onPress?(): void;
}

export interface Dialog {
  title: string;
  text?: string;
  /** One or two. */
  buttons: DialogButton[];
}

const waiting = observed<readonly Dialog[]>([]);

/** Tells or asks something that stops the shopper. A second dialog waits for the first. */
export function showDialog(dialog: Omit<Dialog, 'buttons'> & Partial<Dialog>): void {
  waiting.set([...waiting.current(), { buttons: [{ label: 'OK' }], ...dialog }]);
}

/** For the kit's host, which draws the one to be seen now. */
export const dialogs = {
  current: (): Dialog | null => waiting.current()[0] ?? null,
  subscribe: waiting.subscribe,
  /** Closes the one on screen, then does what the pressed button is for. */
  dismiss(pressed?: DialogButton) {
    waiting.set(waiting.current().slice(1));
    pressed?.onPress?.();
  },
};

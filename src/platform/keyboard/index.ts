import { Keyboard } from 'react-native';

/** The on-screen keyboard. A browser emits no keyboard events, so never wait for one. */
export const keyboard = {
  dismiss: () => Keyboard.dismiss(),
  /** Reports the keyboard's height, 0 when hidden. Returns a function that removes the listener. */
  onChange(listener: (height: number) => void): () => void {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
        listener(endCoordinates.height),
      ),
      Keyboard.addListener('keyboardDidHide', () => listener(0)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
};

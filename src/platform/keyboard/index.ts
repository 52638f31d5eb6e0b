import { Keyboard } from 'react-native';

/** The keyboard on the screen. A browser doesn't tell of it: nothing may wait for a change. */
export const keyboard = {
  dismiss: () => Keyboard.dismiss(),
  /** Tells the height that it covers, 0 when it went; gives back what ends it. */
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

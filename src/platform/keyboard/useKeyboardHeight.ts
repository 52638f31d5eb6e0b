import { useEffect, useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { type KeyboardEventData, KeyboardEvents } from 'react-native-keyboard-controller';

const { Properties, Types } = LayoutAnimation;

/**
 * How much of the screen the keyboard covers while `isWanted`. What depends on it moves along with
 * the keyboard. Unlike React Native's own events it also tells of a keyboard over a dialog.
 */
export function useKeyboardHeight(isWanted: boolean): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!isWanted) return;
    const follow = (event: KeyboardEventData) => {
      const { duration } = event;
      const move = LayoutAnimation.create(duration, Types.easeInEaseOut, Properties.opacity);
      if (duration) LayoutAnimation.configureNext(move);
      setHeight(event.height);
    };
    const subscriptions = [
      KeyboardEvents.addListener('keyboardWillShow', follow),
      KeyboardEvents.addListener('keyboardWillHide', follow),
    ];
    return () => {
      subscriptions.forEach((subscription) => subscription.remove());
      setHeight(0);
    };
  }, [isWanted]);
  return height;
}

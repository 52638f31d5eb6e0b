import { useEffect, useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { type KeyboardEventData, KeyboardEvents } from 'react-native-keyboard-controller';

const { Properties, Types } = LayoutAnimation;

/**
 * The keyboard's height while `isEnabled`; layout changes animate with the keyboard. Unlike React
 * Native's own events, it also works inside a modal.
 */
export function useKeyboardHeight(isEnabled: boolean): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!isEnabled) return;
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
  }, [isEnabled]);
  return height;
}

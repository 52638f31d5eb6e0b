import type { GestureResponderEvent, ViewProps } from 'react-native';
import { createFirstTap, follows } from './firstTap';
import type { SecondTap } from './types';

/** React Native's element. It has no public way to ask which handlers a view has. */
interface Element {
  parentElement: Element | null;
  __internalInstanceHandle?: { stateNode?: { canonical?: { currentProps?: ViewProps } } };
}

/** The view that would take the touch: the innermost one that wants to become the responder. */
function controlOf(event: GestureResponderEvent): Element | null {
  let view = event.target as unknown as Element | null;
  while (view) {
    const props = view.__internalInstanceHandle?.stateNode?.canonical?.currentProps;
    if (props?.onStartShouldSetResponder?.(event)) break;
    view = view.parentElement;
  }
  return view;
}

export const secondTap = {
  rootProps(inFront) {
    const first = createFirstTap(inFront);
    let former: Parameters<typeof follows>[1];
    return {
      // The root takes the touch from the view below the finger, and does nothing with it.
      onStartShouldSetResponderCapture(event) {
        const { touches, pageX, pageY, timestamp } = event.nativeEvent;
        if (touches.length > 1) return false;
        // The native time: a busy app receives the second touch late.
        const tap = { x: pageX, y: pageY, at: timestamp };
        const isSecond = follows(tap, former);
        former = tap;
        const control = controlOf(event);
        if (isSecond) return !first.met(control);
        first.remember(control);
        return false;
      },
    };
  },
} satisfies SecondTap;

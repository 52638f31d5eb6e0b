import { type ComponentRef, type ReactNode, useRef, useState } from 'react';
import { Dimensions, View } from 'react-native';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';

/** Fills its parent, less the part that the keyboard covers. For a screen with a field at its end. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const area = useRef<ComponentRef<typeof View>>(null);
  const keyboardHeight = useKeyboardHeight(true);
  /** What lies between this area and the bottom of the window, such as the tab bar. */
  const [spaceBelow, setSpaceBelow] = useState(0);
  const measure = () =>
    area.current?.measureInWindow((_x, top, _width, height) =>
      setSpaceBelow(Dimensions.get('window').height - top - height),
    );

  return (
    <View
      ref={area}
      onLayout={measure}
      style={{ flex: 1, paddingBottom: keyboardHeight && Math.max(0, keyboardHeight - spaceBelow) }}
    >
      {children}
    </View>
  );
}

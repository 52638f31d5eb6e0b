import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/** Like React Navigation's `useIsFocused`, but true for a component outside every screen. */
export function useIsInFront(): boolean {
  const screen = useContext(NavigationContext);
  const subscribe = useCallback(
    (change: () => void) => {
      const stops = [screen?.addListener('focus', change), screen?.addListener('blur', change)];
      return () => stops.forEach((stop) => stop?.());
    },
    [screen],
  );
  return useSyncExternalStore(subscribe, () => screen?.isFocused() ?? true);
}

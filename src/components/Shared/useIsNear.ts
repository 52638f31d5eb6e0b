import { type ComponentRef, useCallback, useState, useSyncExternalStore } from 'react';
import { Dimensions, type View } from 'react-native';
import { clock } from '@/utils/clock';

type Element = ComponentRef<typeof View>;

const LOOK_MS = 250;

/** How far above or below the window a view counts as near, in window heights. */
const MARGIN = 1;

/** An element that doesn't know its position counts as near. */
function isNearWindow(element: Partial<Element>): boolean {
  const box = element.getBoundingClientRect?.();
  const { height } = Dimensions.get('window');
  return !box?.height || (box.bottom > -MARGIN * height && box.top < (1 + MARGIN) * height);
}

/**
 * Whether a view is in the window or not far from it, for content that is loaded only then.
 * Pass `watch` to the view as its `ref`. It looks repeatedly instead of following scroll events,
 * because the view also moves when what is above it changes. Always false while `isNeeded` is.
 */
export function useIsNear(isNeeded: boolean) {
  const [element, setElement] = useState<Element | null>(null);
  const subscribe = useCallback(
    (look: () => void) => (isNeeded ? clock.every(LOOK_MS, look) : () => {}),
    [isNeeded],
  );
  const isNear = useSyncExternalStore(
    subscribe,
    () => isNeeded && element !== null && isNearWindow(element),
  );
  return { watch: setElement, isNear };
}

import { type ComponentRef, useCallback, useLayoutEffect, useRef } from 'react';
import type { GestureResponderEvent, ScrollView } from 'react-native';

type Scroller = ComponentRef<typeof ScrollView> & { scrollTop: number };

const topOf = (element: unknown): number | undefined =>
  (element as Partial<Element> | undefined)?.getBoundingClientRect?.().top;

/**
 * Keeps a tapped element at its screen position while content above it expands or collapses. Pass
 * `scrollProps` to the scroll view, and call `hold` with the tap before the layout changes.
 */
export function useSteadyTap() {
  const scroll = useRef<Scroller>(null);
  const held = useRef<{ element: unknown; top: number }>(undefined);

  const hold = useCallback((event?: Pick<GestureResponderEvent, 'currentTarget'>) => {
    const top = topOf(event?.currentTarget);
    held.current = top === undefined ? undefined : { element: event!.currentTarget, top };
  }, []);

  useLayoutEffect(() => {
    if (!held.current || !scroll.current) return;
    const { element, top } = held.current;
    held.current = undefined;
    const moved = topOf(element)! - top;
    if (moved) scroll.current.scrollTo({ y: scroll.current.scrollTop + moved, animated: false });
  });

  // The browser's scroll anchoring would apply the correction a second time.
  return { scrollProps: { ref: scroll, style: { overflowAnchor: 'none' } } as object, hold };
}

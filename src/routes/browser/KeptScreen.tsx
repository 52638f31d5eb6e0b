import { type ComponentRef, type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { afterPaint } from '@/utils/afterPaint';

interface Props {
  isShown: boolean;
  /** The accessible name. Omitted for a route that holds a nested navigator. */
  title?: string;
  children: ReactNode;
}

/**
 * A screen that stays mounted while hidden. When it is shown again, the keyboard and screen-reader
 * focus return to the element that had them.
 */
export function KeptScreen({ isShown, title, children }: Props) {
  const screen = useRef<ComponentRef<typeof View> & HTMLElement>(null);
  const left = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    if (!isShown) return;
    // Don't move the focus on the initial page load.
    const isFollowing = document.activeElement !== document.body || left.current;
    const stop = afterPaint(() => {
      // Leave the focus alone if a field, a dialog or a tab button has it.
      if (!isFollowing || !document.activeElement?.contains(screen.current)) return;
      const target = left.current?.isConnected ? left.current : screen.current;
      target?.focus({ preventScroll: true });
    });
    return () => {
      stop();
      left.current = document.activeElement as HTMLElement;
    };
  }, [isShown]);

  // Pause the animations of a hidden screen; they would slow down the visible one.
  useEffect(() => {
    if (isShown) return;
    const running = screen
      .current!.getAnimations({ subtree: true })
      .filter(({ playState }) => playState === 'running');
    running.forEach((animation) => animation.pause());
    return () => running.forEach((animation) => animation.play());
  }, [isShown]);

  return (
    <View
      ref={screen}
      role={title ? 'main' : undefined}
      aria-label={title}
      tabIndex={-1}
      style={[styles.screen, !isShown && styles.hidden]}
    >
      {children}
    </View>
  );
}

/** `content-visibility` keeps the layout, so showing the screen again only needs a paint. */
const HIDDEN = CSS.supports('content-visibility', 'hidden')
  ? { contentVisibility: 'hidden', zIndex: -1 }
  : { display: 'none' };

const styles = StyleSheet.create({
  // With the default outline style "auto", browsers ignore a width of 0.
  screen: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0 },
  hidden: HIDDEN as ViewStyle,
});

import { type ComponentRef, type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { afterPaint } from '@/utils/afterPaint';

interface Props {
  isShown: boolean;
  /** What a screen reader calls it; nothing where screens of their own stand in it. */
  title?: string;
  children: ReactNode;
}

/**
 * One of several screens in one place. Those that aren't shown stay as they were left; keyboard and
 * screen reader follow to the one that is, and go on there where they were.
 */
export function KeptScreen({ isShown, title, children }: Props) {
  const screen = useRef<ComponentRef<typeof View> & HTMLElement>(null);
  const left = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    if (!isShown) return;
    // Nothing is to be followed in a page that has just been opened.
    const isFollowing = document.activeElement !== document.body || left.current;
    const stop = afterPaint(() => {
      // A field or a dialog may have taken the focus, and a tab keeps it.
      if (!isFollowing || !document.activeElement?.contains(screen.current)) return;
      const target = left.current?.isConnected ? left.current : screen.current;
      target?.focus({ preventScroll: true });
    });
    return () => {
      stop();
      left.current = document.activeElement as HTMLElement;
    };
  }, [isShown]);

  // A spinner would go on turning, at the cost of the screen that is shown.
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

/** Keeps its layout, so that coming back is only a matter of painting it. Older browsers can't. */
const HIDDEN = CSS.supports('content-visibility', 'hidden')
  ? { contentVisibility: 'hidden', zIndex: -1 }
  : { display: 'none' };

const styles = StyleSheet.create({
  // Of its own style "auto" a browser's ring is drawn at any width.
  screen: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0 },
  hidden: HIDDEN as ViewStyle,
});

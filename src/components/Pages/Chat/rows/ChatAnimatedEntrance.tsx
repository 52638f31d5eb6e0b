/*
 * Wraps a row in an animation that brings it in. `createEntrance` builds the animated values, the
 * style bound to them and the animation together; the component keeps them in state, starts the
 * animation in an effect and stops it on unmount. Two values run in parallel, one timed for the
 * fade and one sprung for the movement and scale.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { NATIVE_DRIVER } from '@/platform/nativeDriver';

const ROW = { x: 0, y: 10, scale: 0.96, duration: 360, tension: 72, friction: 11 };

/** Where each variant starts, its fade's duration and its spring. */
const VARIANTS = {
  agent: { ...ROW, x: -18 },
  user: { ...ROW, x: 18 },
  system: ROW,
  option: { x: 0, y: 14, scale: 1, duration: 320, tension: 70, friction: 10 },
};

interface Props {
  variant: keyof typeof VARIANTS;
  delay?: number;
  /** False shows the content at rest at once. */
  enabled?: boolean;
  children: ReactNode;
}

/** Fades and moves its content into place once, when it mounts. */
export function ChatAnimatedEntrance({ variant, delay = 0, enabled = true, children }: Props) {
  // The initialiser runs once, so later changes of `variant` or `delay` have no effect. Values
  // built anew in each render would jump back to the start.
  const [{ style, animation }] = useState(() => createEntrance(VARIANTS[variant], delay));
  useEffect(() => {
    if (enabled) animation.start();
    return () => animation.stop();
  }, [animation, enabled]);
  return <Animated.View style={enabled && style}>{children}</Animated.View>;
}

function createEntrance({ x, y, scale, duration, tension, friction }: typeof ROW, delay: number) {
  const opacity = new Animated.Value(0);
  const progress = new Animated.Value(0);
  // Maps progress to a position: for 'agent', x goes from -18 at 0 through -9 at 0.5 to 0 at 1. A
  // spring may pass 1, and the interpolation then carries on beyond the rest position.
  const between = (from: number, to: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  const common = { toValue: 1, delay, useNativeDriver: NATIVE_DRIVER };
  return {
    style: {
      opacity,
      transform: [
        { translateX: between(x, 0) },
        { translateY: between(y, 0) },
        { scale: between(scale, 1) },
      ],
    },
    animation: Animated.parallel([
      Animated.timing(opacity, { ...common, duration }),
      Animated.spring(progress, { ...common, tension, friction }),
    ]),
  };
}

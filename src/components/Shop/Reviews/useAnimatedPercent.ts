/*
 * Runs an animation in JavaScript and copies its value into React state, so that callers get a
 * plain number; with reduced motion it returns the target at once.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { useReducedMotion } from '@/components/Shared/useReducedMotion';

/** Starts at 0 and moves to `percent`, clamped to 0–100. The caller re-renders at each frame. */
export function useAnimatedPercent(percent: number, delay = 0): number {
  const toValue = Math.min(100, Math.max(0, percent));
  const isReduced = useReducedMotion();
  // Kept across renders, so a new target continues from the current value instead of 0.
  const [animated] = useState(() => new Animated.Value(0));
  const [shown, setShown] = useState(0);

  useEffect(() => {
    if (isReduced) return;
    const listener = animated.addListener(({ value }) => setShown(value));
    const easing = Easing.out(Easing.cubic);
    const config = { toValue, delay, duration: 800, easing, useNativeDriver: false };
    const move = Animated.timing(animated, config);
    move.start();
    // Stops the old run before a new target or an unmount.
    return () => {
      move.stop();
      animated.removeListener(listener);
    };
  }, [animated, toValue, delay, isReduced]);

  return isReduced ? toValue : shown;
}

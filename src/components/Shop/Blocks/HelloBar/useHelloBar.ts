import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { storeDismissal } from './dismissal';
import { NATIVE_DRIVER } from '@/platform/nativeDriver';

const FADE_IN = { toValue: 1, duration: 200, easing: Easing.out(Easing.quad) };
const FADE_OUT = { toValue: 0, duration: 150 };

/** Fades the bar in. `dismiss` closes it for the rest of the day. */
export function useHelloBar({ id }: { id: string }) {
  const [isVisible, setIsVisible] = useState(true);
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const fade = Animated.timing(progress, { ...FADE_IN, useNativeDriver: NATIVE_DRIVER });
    fade.start();
    return () => fade.stop();
  }, [progress]);

  async function dismiss() {
    await storeDismissal(id);
    Animated.timing(progress, { ...FADE_OUT, useNativeDriver: NATIVE_DRIVER }).start(() =>
      setIsVisible(false),
    );
  }

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-8, 0] });
  return { isVisible, dismiss, containerStyle: { opacity: progress, transform: [{ translateY }] } };
}

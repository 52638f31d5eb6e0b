import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { NATIVE_DRIVER } from '@/platform/nativeDriver';

/** Shows the price bar once the customer has scrolled past the buy box. */
export function usePriceBar() {
  const [isVisible, setIsVisible] = useState(false);
  const [isDrawn, setIsDrawn] = useState(false);
  if (isVisible && !isDrawn) setIsDrawn(true);
  const [height, setHeight] = useState(100);
  /** 0 is hidden, 1 is fully shown. */
  const [presence] = useState(() => new Animated.Value(0));
  const offset = useRef(0);
  const sectionY = useRef(0);

  useEffect(() => {
    if (!isDrawn) return;
    const [toValue, duration] = isVisible ? [1, 300] : [0, 200];
    Animated.timing(presence, { toValue, duration, useNativeDriver: NATIVE_DRIVER }).start(
      ({ finished }) => finished && setIsDrawn(isVisible),
    );
  }, [isVisible, isDrawn, presence]);

  const compare = useCallback(() => setIsVisible(offset.current > sectionY.current), []);
  return {
    isVisible,
    /** The hidden bar is unmounted, so that its buttons cannot receive keyboard focus. */
    isDrawn,
    height,
    setHeight,
    presence,
    onScroll(y: number) {
      offset.current = y;
      compare();
    },
    setSectionY: useCallback(
      (y: number) => {
        sectionY.current = y;
        compare();
      },
      [compare],
    ),
  };
}

import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Whether the shopper has asked the device to keep still. */
export function useLessMotion(): boolean {
  const [isLess, setIsLess] = useState(false);
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setIsLess);
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setIsLess);
    return () => subscription.remove();
  }, []);
  return isLess;
}

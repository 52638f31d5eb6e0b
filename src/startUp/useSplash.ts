import { useEffect, useState } from 'react';
import { getCurrentUserInsider, initInsider } from '@/analytics/marketingBridge';
import { splash } from '@/platform/splash';
import { navigate } from '@/navigation/navigationRef';
import { clock } from '@/utils/clock';

const SPLASH_SCREEN_DURATION_MS = 4000;

/** The app starts behind the splash screen. In-app messages are enabled once it is hidden. */
export function useSplash(): boolean {
  const [isSplashFinished, setIsSplashFinished] = useState(false);
  useEffect(() => {
    const finish = () => {
      splash.hide();
      setIsSplashFinished(true);
      void initInsider(navigate);
      void getCurrentUserInsider();
    };
    return clock.after(splash.covers ? SPLASH_SCREEN_DURATION_MS : 0, finish);
  }, []);
  return isSplashFinished;
}

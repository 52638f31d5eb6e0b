import { useEffect } from 'react';
import { whenStill } from '@/components/Shared/LongList/whenStill';
import { lazyScreens } from '@/routes/screenComponents';
import { lazyTabs } from '@/routes/Tabs';

/** By then the home's first blocks stand. */
const DELAY_MS = 2000;

/** Where shoppers go from the home, the likeliest first. */
const NEXT = [
  lazyScreens.ProductDetailsPage,
  lazyScreens.ProductCategories,
  lazyTabs.wishes,
  lazyTabs.menu,
  lazyTabs.notificationsStack,
  lazyTabs.chatStack,
];

/** The code of the next screens is asked for while the shopper looks at the first and lets it rest. */
export function useScreensAhead(): void {
  useEffect(() => {
    let isWanted = true;
    const timer = setTimeout(async () => {
      for (const screen of NEXT) {
        await new Promise<void>(whenStill);
        if (isWanted) await screen?.loadAhead();
      }
    }, DELAY_MS);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, []);
}

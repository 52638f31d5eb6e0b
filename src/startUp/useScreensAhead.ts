import { useEffect } from 'react';
import { whenStill } from '@/components/Shared/LongList/whenStill';
import { lazyScreens } from '@/routes/screenComponents';
import { lazyTabs } from '@/routes/Tabs';
import { clock } from '@/utils/clock';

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
    const pending = [...NEXT];
    const cancel = clock.after(DELAY_MS, async () => {
      while (pending.length) {
        await new Promise<void>(whenStill);
        await pending.shift()?.loadAhead();
      }
    });
    return () => {
      pending.length = 0;
      cancel();
    };
  }, []);
}

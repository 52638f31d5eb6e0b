import { useEffect } from 'react';
import { whenStill } from '@/components/Shared/LongList/whenStill';
import { lazyScreens } from '@/routes/screenComponents';
import { lazyTabs } from '@/routes/Tabs';
import { loadFlashOffer } from '@/stores/useLastFlashOffer';
import { clock } from '@/utils/clock';

/** By then the home's first blocks have rendered. */
const DELAY_MS = 2000;

/** The screens usually opened from the home, the most likely first. */
const NEXT = [
  // The listings need it in their first frame. Each requests it again, so a failure is harmless.
  { preload: () => loadFlashOffer().catch(() => {}) },
  lazyScreens.ProductDetailsPage,
  lazyScreens.ProductCategories,
  lazyTabs.wishes,
  lazyTabs.menu,
  lazyTabs.notificationsStack,
  lazyTabs.chatStack,
];

/** Preloads the code of the next screens while the customer is not scrolling. */
export function usePreloadScreens(): void {
  useEffect(() => {
    const pending = [...NEXT];
    const cancel = clock.after(DELAY_MS, async () => {
      while (pending.length) {
        await new Promise<void>(whenStill);
        await pending.shift()?.preload();
      }
    });
    return () => {
      pending.length = 0;
      cancel();
    };
  }, []);
}

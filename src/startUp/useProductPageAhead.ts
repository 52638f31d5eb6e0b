import { useEffect } from 'react';
import { whenStill } from '@/components/Shared/LongList/whenStill';
import { screens } from '@/routes/screens';

/** By then the home's first blocks stand. */
const DELAY_MS = 4000;

/** The page that most shoppers open next: its code comes while they look at the first one. */
export function useProductPageAhead(): void {
  useEffect(() => {
    // Whoever opens the page asks again, and is told when it fails.
    const load = () => void screens.ProductDetailsPage.load?.().catch(() => {});
    const timer = setTimeout(() => whenStill(load), DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
}

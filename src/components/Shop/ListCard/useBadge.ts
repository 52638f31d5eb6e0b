import { useEffect, useState } from 'react';
import { type BadgeInfo, getBadge } from '@/services/badges';

type Badge = BadgeInfo | null;

/** A card that is only scrolled past asks for nothing. */
const PAUSE_MS = 300;

/** What the cards learnt last: one that is scrolled back to has its badge at once. */
const known = new Map<string, Badge>();

/** The badge of one product: nothing while it is on its way, null when it can't be had. */
export function useBadge(productId: string): Badge | undefined {
  const [answer, setAnswer] = useState<{ productId: string; badge: Badge }>();

  useEffect(() => {
    let isWanted = true;
    const timer = setTimeout(async () => {
      const badge = await getBadge(productId);
      known.set(productId, badge);
      // Most have none, and needn't be drawn again to show it.
      if (isWanted && badge?.primary) setAnswer({ productId, badge });
    }, PAUSE_MS);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [productId]);

  return answer?.productId === productId ? answer.badge : known.get(productId);
}

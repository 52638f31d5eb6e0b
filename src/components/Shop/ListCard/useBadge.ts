import { useEffect, useState } from 'react';
import { whenStill } from '@/components/Shared/LongList/whenStill';
import { type BadgeInfo, getBadge } from '@/services/badges';

type Badge = BadgeInfo | null;

/** What the cards learnt last: one that is scrolled back to has its badge at once. */
const known = new Map<string, Badge>();

/** The badge of one product: nothing while it is on its way, null when it can't be had. */
export function useBadge(productId: string): Badge | undefined {
  const [answer, setAnswer] = useState<{ productId: string; badge: Badge }>();

  useEffect(() => {
    let isWanted = true;
    // A card that is only scrolled past asks for nothing.
    const forget = whenStill(async () => {
      const badge = await getBadge(productId);
      known.set(productId, badge);
      // Most have none, and needn't be drawn again to show it.
      if (isWanted && badge?.primary) setAnswer({ productId, badge });
    });
    return () => {
      isWanted = false;
      forget();
    };
  }, [productId]);

  return answer?.productId === productId ? answer.badge : known.get(productId);
}

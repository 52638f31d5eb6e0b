import { useEffect, useState } from 'react';
import { whenStill } from '@/components/Shared/LongList/whenStill';
import { type BadgeInfo, getBadge } from '@/services/catalogue/badges';
import { useLoad } from '@/stores/useLoad';

/** A product's association badge: undefined while it loads, null when the request failed. */
export function useBadge(productId: string): BadgeInfo | null | undefined {
  // Wait until the list stops, so that a card that is only scrolled past sends no request.
  const [restingId, setRestingId] = useState<string>();
  useEffect(() => whenStill(() => setRestingId(productId)), [productId]);
  const { data, error } = useLoad(restingId === productId && (() => getBadge(productId)), [
    productId,
  ]);
  return error === undefined ? data : null;
}

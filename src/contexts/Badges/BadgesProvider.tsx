import type { ReactNode } from 'react';
import { create } from 'zustand';
import { comesWithGift } from './comesWithGift';
import { GiftBadge } from './GiftBadge';
import { type BadgeRule, getBadgeRules } from '@/services/catalogue/gifts';
import { useLoad } from '@/stores/useLoad';
import type { ProductClusters } from '@/utils/prices';

interface Badges {
  /** Empty until the response arrives. */
  badges: readonly BadgeRule[];
  isLoading: boolean;
}

const useGifts = create<Badges>(() => ({ badges: [], isLoading: false }));

async function loadBadges(): Promise<void> {
  useGifts.setState({ isLoading: true });
  try {
    useGifts.setState({ badges: await getBadgeRules() });
  } finally {
    useGifts.setState({ isLoading: false });
  }
}

/** Never rejects: after a failure, products show no gift badge. */
const fetchBadges = () => loadBadges().catch(() => undefined);

/** Loads the gift rules once, when the app starts. */
export function BadgesProvider({ children }: { children: ReactNode }) {
  useLoad(loadBadges, []);
  return children;
}

export function useBadges() {
  const { badges, isLoading } = useGifts();
  return {
    badges,
    isLoading,
    fetchBadges,
    /** The pill "Ganhe um brinde no carrinho" for a product that has one, else nothing. */
    hasBadge: (
      productId: string,
      productClusters?: ProductClusters,
      marginTop?: number,
      _marginBottom?: number,
      marginLeft?: number,
    ): ReactNode =>
      comesWithGift(badges, productId, productClusters) ? (
        <GiftBadge marginTop={marginTop} marginLeft={marginLeft} />
      ) : null,
  };
}

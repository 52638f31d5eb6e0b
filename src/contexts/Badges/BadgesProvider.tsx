import { type ReactNode, useEffect } from 'react';
import { create } from 'zustand';
import { comesWithGift } from './comesWithGift';
import { GiftBadge } from './GiftBadge';
import { onReconnected } from '@/platform/connectivity/onReconnected';
import { type BadgeRule, getBadgeRules } from '@/services/catalogue/gifts';
import type { ProductClusters } from '@/utils/prices';

interface Badges {
  /** Empty until the response arrives. */
  badges: readonly BadgeRule[];
  isLoading: boolean;
}

const useGifts = create<Badges>(() => ({ badges: [], isLoading: false }));

async function fetchBadges(): Promise<void> {
  useGifts.setState({ isLoading: true });
  // A failure is silent: products then show no gift badge.
  const badges = await getBadgeRules().catch(() => useGifts.getState().badges);
  useGifts.setState({ badges, isLoading: false });
}

/** Loads the gift rules once, when the app starts. */
export function BadgesProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    void fetchBadges();
    return onReconnected(() => {
      if (!useGifts.getState().badges.length) void fetchBadges();
    });
  }, []);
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

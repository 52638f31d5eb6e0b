/*
 * Keeps the loading flag and the player's URL, and builds the operations that change them or reach
 * the cart, navigation and purchase restriction. A defined `playerUrl` means that the player is
 * open; closing it clears the URL.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { createGuards, type Live, type LiveListeners } from './liveMessages';
import { playerUrlOf } from './liveUrls';
import { addToCartStreamshop } from '@/contexts/Cart/addToCartStreamshop';
import { usePurchaseRestriction } from '@/contexts/PurchaseRestriction/usePurchaseRestriction';
import type { AppNavigation } from '@/navigation/params';

/** The state of the video block, and the operations that its pages' messages call. */
export function useLiveCommerce(listeners: LiveListeners) {
  const navigation = useNavigation<AppNavigation>();
  const { restriction, showPurchaseRestriction, ...underageNotice } = usePurchaseRestriction();
  // The initializer runs once, so the guards survive re-renders. New ones on each render would
  // forget the last action and let its repeat through.
  const [guards] = useState(createGuards);
  const [isLoading, setIsLoading] = useState(true);
  const [playerUrl, setPlayerUrl] = useState<string>();

  const live: Live = {
    ...listeners,
    guards,
    markLoaded: () => setIsLoading(false),
    // A URL that `playerUrlOf` refuses leaves the current player, or its absence, unchanged.
    openPlayer: (url) => setPlayerUrl((current) => playerUrlOf(url) ?? current),
    closePlayer: () => setPlayerUrl(undefined),
    goToCart: () => navigation.navigate('Carrinho'),

    addVideoProductToCart(product) {
      if (!restriction) return void addToCartStreamshop(product);
      // The age-verification dialog would wait behind the player.
      if (restriction === 'unverified') setPlayerUrl(undefined);
      showPurchaseRestriction();
    },
  };

  return { live, isLoading, playerUrl, underageNotice };
}

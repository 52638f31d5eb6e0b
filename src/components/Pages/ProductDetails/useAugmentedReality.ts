import { useEffect, useState } from 'react';
import { getAugmentedRealityLink } from '@/services/augmentedReality';

/** Where the product can be seen in the shopper's own room; an empty text when nowhere. */
export function useAugmentedReality(productId?: string): string {
  const [link, setLink] = useState('');

  useEffect(() => {
    if (!productId) return;
    let isWanted = true;
    getAugmentedRealityLink(productId).then(
      (found) => isWanted && setLink(found),
      () => {},
    );
    return () => {
      isWanted = false;
    };
  }, [productId]);

  return link;
}

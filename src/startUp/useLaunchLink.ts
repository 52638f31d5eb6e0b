import { useEffect, useState } from 'react';
import { openShareCartFromUrl } from '@/contexts/Cart/openShareCartFromUrl';
import { launchAddress } from '@/platform/launchAddress';

/**
 * Follows links to shared carts. Gives the product that the link which opened the app asks for;
 * empty when it asks for none.
 */
export function useLaunchLink(): string {
  const [initialLink, setInitialLink] = useState('');
  useEffect(() => {
    void launchAddress.first().then((url) => {
      setInitialLink(url?.split('productId=')[1] ?? '');
      openShareCartFromUrl(url);
    });
    return launchAddress.onOpen(openShareCartFromUrl);
  }, []);
  return initialLink;
}

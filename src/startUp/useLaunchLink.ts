import { useEffect, useState } from 'react';
import { openShareCartFromUrl } from '@/contexts/Cart/openShareCartFromUrl';
import { launchAddress } from '@/platform/launchAddress';

/** Opens shared-cart links. Returns the product id of the launch link, or '' when it has none. */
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

import { useEffect, useState } from 'react';
import { launchAddress } from '@/platform/launchAddress';

/** The product that the link which opened the app asks for; empty when it asks for none. */
export function useLaunchLink(): string {
  const [initialLink, setInitialLink] = useState('');
  useEffect(() => {
    void launchAddress.first().then((url) => setInitialLink(url?.split('productId=')[1] ?? ''));
  }, []);
  return initialLink;
}

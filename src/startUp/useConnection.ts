import { useCallback, useEffect, useState } from 'react';
import { connectivity } from '@/platform/connectivity';

const RECHECK_MS = 5000;

/** Whether the device is online, and the shopper's way to say "try it again". */
export function useConnection() {
  const [isConnected, setIsConnected] = useState(true);

  useEffect(
    () =>
      connectivity.watch((connected) => {
        if (connected !== null) setIsConnected(connected);
      }),
    [],
  );

  const checkConnection = useCallback(() => {
    setIsConnected(true);
    setTimeout(async () => setIsConnected(!!(await connectivity.isConnected())), RECHECK_MS);
  }, []);

  return { isConnected, checkConnection };
}

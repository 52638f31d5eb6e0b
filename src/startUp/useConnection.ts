import { useCallback, useEffect, useState } from 'react';
import { connectivity } from '@/platform/connectivity';
import { clock } from '@/utils/clock';

const RECHECK_MS = 5000;

/** Whether the device is online, and the offline screen's retry action. */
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
    clock.after(RECHECK_MS, async () => setIsConnected(!!(await connectivity.isConnected())));
  }, []);

  return { isConnected, checkConnection };
}

import { useEffect, useState } from 'react';
import { loginUserInsider } from '@/analytics/marketingBridge';
import { useLogin } from '@/contexts/Login/loginSession';
import { connectivity } from '@/platform/connectivity';
import type { Connected } from '@/platform/connectivity/types';

/** Tells the marketing tools who is here, and again whenever the connection has changed. */
export function useMarketingLogin(): void {
  const userData = useLogin((session) => session.userData);
  const { email, id } = userData || {};
  const [isConnected, setIsConnected] = useState<Connected>(null);

  useEffect(() => connectivity.watch(setIsConnected), []);

  useEffect(() => {
    if (userData) void loginUserInsider({ email: userData.email, userId: userData.id });
  }, [userData]);

  useEffect(() => {
    if (email || id) void loginUserInsider({ email, userId: id });
  }, [email, id, isConnected]);
}

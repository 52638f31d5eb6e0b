import { useEffect, useState } from 'react';
import { loginUserInsider } from '@/analytics/marketingBridge';
import { useLogin } from '@/contexts/Login/loginSession';
import { connectivity } from '@/platform/connectivity';
import type { Connected } from '@/platform/connectivity/types';

/** Identifies the customer to the marketing SDK, and again whenever connectivity changes. */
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

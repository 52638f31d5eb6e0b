import { useEffect, useState } from 'react';
import { useLoginRedirect } from '@/components/Shop/Login/useLoginRedirect';
import { useLogin } from '@/contexts/Login/loginSession';
import type { ScreenProps } from '@/navigation/params';
import { clock } from '@/utils/clock';

/** How long the loader stays after the session has loaded. */
const LOADER_HOLD_MS = 2000;

type Screen = ScreenProps<'personalData' | 'personalDataForm'>;

/** The session as both personal data screens need it. Sends a guest to the login. */
export function usePersonalData(navigation: Screen['navigation'], { params }: Screen['route']) {
  const userData = useLogin((session) => session.userData);
  const userToken = useLogin((session) => session.userToken);
  const isLoading = useLogin((session) => session.isLoading);
  useLoginRedirect(navigation, 'personalData');

  const [loadingPage, setLoadingPage] = useState(false);
  if (isLoading && !loadingPage) setLoadingPage(true);
  useEffect(() => {
    if (loadingPage && !isLoading) return clock.after(LOADER_HOLD_MS, () => setLoadingPage(false));
  }, [isLoading, loadingPage]);

  const isInCart = { isCart: params?.isCart ?? false, isPayment: params?.isPayment ?? false };
  return { userData, userToken, loadingPage, isInCart };
}

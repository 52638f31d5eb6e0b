import { useEffect, useEffectEvent } from 'react';
import { EVENT_LOGIN, trackEvent } from '@/analytics/attributionBridge';
import { logLoginSuccess } from '@/analytics/customAnalyticsEvents';
import { addUserData } from '@/contexts/Cart/buyerProfile';
import { resolveLoginStackOriginBack } from '@/contexts/Login/loginReturn';
import { setLogin } from '@/contexts/Login/loginSession';
import {
  keepCredentials,
  loadCustomer,
  openSession,
  registerPushToken,
} from '@/contexts/Login/passwordLogin';
import { useBiometric } from '@/contexts/Login/useBiometric';
import { useLoginForm } from '@/contexts/Login/useLoginForm';
import type { AnyNavigation } from '@/navigation/params';
import { masterDataService } from '@/services/customers/masterData';
import { biometricCredentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';

export interface ModalLoginProps {
  isOpen: boolean;
  setIsOpen(isOpen: boolean): void;
  /** The host screen's navigation. After the login, that screen gets `justLoggedIn`. */
  navigation: AnyNavigation & {
    isFocused(): boolean;
    setParams(params: { justLoggedIn: boolean }): void;
  };
  title?: string;
}

export function useModalLogin({ isOpen, setIsOpen, navigation }: ModalLoginProps) {
  const { autoLoginBiometric } = useBiometric();

  const screenBelow = () => navigation.getState().routes.at(-1)!;

  const returnToScreen = () => {
    setIsOpen(false);
    // Don't navigate back if the customer has left the host screen meanwhile.
    if (!navigation.isFocused()) return;
    navigation.setParams({ justLoggedIn: true });
  };

  const form = useLoginForm(async (credentials, clearFields) => {
    const authStatus = await openSession(credentials);
    await keepCredentials(credentials);
    const { login, record } = await loadCustomer();
    void registerPushToken(record);
    trackEvent(EVENT_LOGIN);
    void logLoginSuccess('modal');
    setLogin(login);
    await addUserData(record);
    if (authStatus !== 'Success') return;
    returnToScreen();
    clearFields();
  });

  const logInByBiometrics = useEffectEvent(async () => {
    if (!(await biometricSettings.isEnabled()) || !(await autoLoginBiometric())) return;
    const email = (await biometricCredentials.read())?.email;
    const record = email && (await masterDataService.getDocuments(email).catch(() => undefined));
    if (record && Object.keys(record).length) await addUserData(record);
    returnToScreen();
  });

  useEffect(() => {
    if (isOpen) logInByBiometrics().catch(() => undefined);
  }, [isOpen]);

  return {
    ...form,
    close: () => setIsOpen(false),

    /** Opens the sign-up or the password recovery, which return to the host screen. */
    leaveFor(screen: 'signupcpf' | 'recoverpassword'): void {
      setIsOpen(false);
      const params = { backTo: screenBelow().name, back: resolveLoginStackOriginBack(navigation) };
      navigation.navigate('loginStack', { screen, params });
    },
  };
}

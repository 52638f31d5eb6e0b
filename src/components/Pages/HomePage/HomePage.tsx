import { useEffect } from 'react';
import { StatusBar } from 'react-native';
import { NewHome } from './NewHome';
import { useExitQuestion } from './useExitQuestion';
import { useLaunchedProduct } from './useLaunchedProduct';
import { useMarketingLogin } from './useMarketingLogin';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import { useHomeCartConfiguration } from '@/contexts/Cart/useHomeCartConfiguration';

/** The shop window: what anyone sees first. */
export function HomePage() {
  const { getCartConfig } = useHomeCartConfiguration();
  useSmartlookTracking('initial');
  useLaunchedProduct();
  useMarketingLogin();
  useEffect(() => void getCartConfig(), [getCartConfig]);
  useExitQuestion();
  return (
    <>
      <StatusBar animated barStyle="light-content" />
      <NewHome />
    </>
  );
}

import { useEffect } from 'react';
import { StatusBar } from 'react-native';
import { NewHome } from './NewHome';
import { useExitQuestion } from './useExitQuestion';
import { useLaunchedProduct } from './useLaunchedProduct';
import { useMarketingLogin } from './useMarketingLogin';
import { useNotificationsBadge } from './useNotificationsBadge';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import { readCartConfiguration } from '@/stores/useCartConfiguration';

export function HomePage() {
  useSmartlookTracking('initial');
  useLaunchedProduct();
  useMarketingLogin();
  useNotificationsBadge();
  useEffect(() => void readCartConfiguration(), []);
  useExitQuestion();
  return (
    <>
      <StatusBar animated barStyle="light-content" />
      <NewHome />
    </>
  );
}

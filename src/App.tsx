import type { ComponentType, ReactNode } from 'react';
import { SafeAreaProvider, initialWindowMetrics } from 'react-native-safe-area-context';
import { SWRConfig } from 'swr';
import { DialogHost } from '@/components/Shared/DialogHost';
import { ModalAppUpdate } from '@/components/Shared/ModalAppUpdate';
import { NoConnection } from '@/components/Shared/NoConnection';
import { SnackbarHost } from '@/components/Shared/SnackbarHost';
import { AppStartupContext } from '@/contexts/AppStartup/AppStartupContext';
import { BiometricSessionProvider } from '@/contexts/Login/BiometricSessionProvider';
import { LoginProvider } from '@/contexts/Login/LoginProvider';
import { ShareOptionProvider } from '@/contexts/ShareOption/ShareOptionProvider';
import { CaptchaHost } from '@/platform/captcha/CaptchaHost';
import { KeyboardProvider } from '@/platform/keyboard/KeyboardProvider';
import { Routes } from '@/routes/Routes';
import { useChatSocket } from '@/startUp/useChatSocket';
import { useConnection } from '@/startUp/useConnection';
import { useLaunchLink } from '@/startUp/useLaunchLink';
import { useSplash } from '@/startUp/useSplash';
import { useStartUp } from '@/startUp/useStartUp';
import { useStoreVersion } from '@/startUp/useStoreVersion';

/** Around every screen, outermost first: each may read those above it. */
const PROVIDERS: ComponentType<{ children: ReactNode }>[] = [
  KeyboardProvider,
  DataCache,
  LoginProvider,
  BiometricSessionProvider,
  ShareOptionProvider,
];

export function App() {
  useStartUp();
  useChatSocket();
  const isSplashFinished = useSplash();
  const initialLink = useLaunchLink();
  const { isConnected, checkConnection } = useConnection();
  const mustUpdate = useStoreVersion();

  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      {isConnected ? (
        <Providers>
          <ModalAppUpdate isOpen={mustUpdate} />
          <AppStartupContext value={{ isSplashFinished }}>
            <Routes initialLink={initialLink} />
          </AppStartupContext>
        </Providers>
      ) : (
        <NoConnection checkConnection={checkConnection} />
      )}
      <SnackbarHost />
      <DialogHost />
      <CaptchaHost />
    </SafeAreaProvider>
  );
}

const Providers = ({ children }: { children: ReactNode }) =>
  PROVIDERS.reduceRight((inner, Provider) => <Provider>{inner}</Provider>, children);

const CACHE = {
  revalidateOnFocus: false,
  revalidateOnReconnect: false,
  dedupingInterval: 5000,
  errorRetryCount: 2,
  errorRetryInterval: 3000,
};

function DataCache({ children }: { children: ReactNode }) {
  return <SWRConfig value={CACHE}>{children}</SWRConfig>;
}

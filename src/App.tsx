import type { ComponentType, ReactNode } from 'react';
import { SafeAreaProvider, initialWindowMetrics } from 'react-native-safe-area-context';
import { DialogHost } from '@/components/Shared/DialogHost';
import { ModalAppUpdate } from '@/components/Shared/ModalAppUpdate';
import { NoConnection } from '@/components/Shared/NoConnection';
import { frontModal } from '@/components/Shared/Overlay/modalQueue';
import { SnackbarHost } from '@/components/Shared/SnackbarHost';
import { PaymentResult } from '@/components/Shop/PaymentResult';
import { PaymentResultBoundary } from '@/components/Shop/PaymentResult/PaymentResultBoundary';
import { AgeVerificationProvider } from '@/contexts/AgeVerification/AgeVerificationProvider';
import { AppStartupContext } from '@/contexts/AppStartup/AppStartupContext';
import { BadgesProvider } from '@/contexts/Badges/BadgesProvider';
import { ShoppingCartProvider } from '@/contexts/Cart/ShoppingCartProvider';
import { HistoryProvider } from '@/contexts/History/HistoryProvider';
import { KitLookProvider } from '@/contexts/KitLook/KitLookProvider';
import { BiometricSessionProvider } from '@/contexts/Login/BiometricSessionProvider';
import { LoginProvider } from '@/contexts/Login/LoginProvider';
import { MessagesProvider } from '@/contexts/Messages/MessagesProvider';
import { PaymentProvider } from '@/contexts/Payment/PaymentProvider';
import { PoliciesAndTermsProvider } from '@/contexts/PoliciesAndTerms/PoliciesAndTermsProvider';
import { ProtocolsProvider } from '@/contexts/Protocols/ProtocolsProvider';
import { ShareOptionProvider } from '@/contexts/ShareOption/ShareOptionProvider';
import { SmartExchangeProvider } from '@/contexts/SmartExchange/SmartExchangeProvider';
import { WishListProvider } from '@/contexts/WishList/WishListProvider';
import { CaptchaHost } from '@/platform/captcha/CaptchaHost';
import { dialogs } from '@/platform/dialog';
import { KeyboardProvider } from '@/platform/keyboard/KeyboardProvider';
import { secondTap } from '@/platform/secondTap';
import { navigationRef } from '@/navigation/navigationRef';
import { Routes } from '@/routes/Routes';
import { AppBoundary } from '@/startUp/AppBoundary';
import { DataCache } from '@/startUp/DataCache';
import { useAppNotification } from '@/startUp/useAppNotification';
import { useChatSocket } from '@/startUp/useChatSocket';
import { useConnection } from '@/startUp/useConnection';
import { useLaunchLink } from '@/startUp/useLaunchLink';
import { usePreloadScreens } from '@/startUp/usePreloadScreens';
import { useSplash } from '@/startUp/useSplash';
import { useStartUp } from '@/startUp/useStartUp';
import { useStoreVersion } from '@/startUp/useStoreVersion';

/** The providers around every screen, outermost first. Each may depend on those before it. */
const PROVIDERS: ComponentType<{ children: ReactNode }>[] = [
  KeyboardProvider,
  DataCache,
  LoginProvider,
  BiometricSessionProvider,
  ProtocolsProvider,
  KitLookProvider,
  ShoppingCartProvider,
  WishListProvider,
  HistoryProvider,
  ShareOptionProvider,
  MessagesProvider,
  BadgesProvider,
  PoliciesAndTermsProvider,
  PaymentProvider,
  SmartExchangeProvider,
];

// Consecutive alerts share one modal.
const rootProps = secondTap.rootProps(
  () => dialogs.current() ?? frontModal() ?? navigationRef.current?.getCurrentRoute()?.key,
);

export function App() {
  useStartUp();
  useAppNotification();
  useChatSocket();
  usePreloadScreens();
  const isSplashFinished = useSplash();
  const initialLink = useLaunchLink();
  const { isConnected, checkConnection } = useConnection();
  const mustUpdate = useStoreVersion();

  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics} {...rootProps}>
      <AppBoundary>
        {isConnected ? (
          <Providers>
            <ModalAppUpdate isOpen={mustUpdate} />
            <AppStartupContext value={{ isSplashFinished }}>
              <AgeVerificationProvider>
                <Routes initialLink={initialLink} />
              </AgeVerificationProvider>
            </AppStartupContext>
            <PaymentResultBoundary>
              <PaymentResult />
            </PaymentResultBoundary>
          </Providers>
        ) : (
          <NoConnection checkConnection={checkConnection} />
        )}
        <SnackbarHost />
        <DialogHost />
        <CaptchaHost />
      </AppBoundary>
    </SafeAreaProvider>
  );
}

const Providers = ({ children }: { children: ReactNode }) =>
  PROVIDERS.reduceRight((inner, Provider) => <Provider>{inner}</Provider>, children);

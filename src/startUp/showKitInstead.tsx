import { registerRootComponent } from 'expo';
import { lazy, Suspense } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { DialogHost } from '@/components/Shared/DialogHost';
import { SnackbarHost } from '@/components/Shared/SnackbarHost';

/** In a browser, the address /kit of the live-reload server shows the kit instead of the shop. */
export function showKitInstead(): boolean {
  if (!__DEV__ || globalThis.location?.pathname !== '/kit') return false;
  const StyleGuidePage = lazy(async () => ({
    default: (await import('@/components/Pages/StyleGuide/StyleGuidePage')).StyleGuidePage,
  }));
  registerRootComponent(() => (
    <SafeAreaProvider>
      <Suspense>
        <StyleGuidePage />
      </Suspense>
      <SnackbarHost />
      <DialogHost />
    </SafeAreaProvider>
  ));
  return true;
}

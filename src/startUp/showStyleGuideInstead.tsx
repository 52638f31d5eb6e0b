import { registerRootComponent } from 'expo';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { DialogHost } from '@/components/Shared/DialogHost';
import { SnackbarHost } from '@/components/Shared/SnackbarHost';

/** On the live-reload server, the address /style-guide shows the shared components. */
export function showStyleGuideInstead(): boolean {
  // Release builds drop this whole block. After an early return, they would keep the import.
  if (__DEV__ && globalThis.location?.pathname === '/style-guide') {
    void import('@/components/Pages/StyleGuide/StyleGuidePage').then(({ StyleGuidePage }) =>
      registerRootComponent(() => (
        <SafeAreaProvider>
          <StyleGuidePage />
          <SnackbarHost />
          <DialogHost />
        </SafeAreaProvider>
      )),
    );
    return true;
  }
  return false;
}

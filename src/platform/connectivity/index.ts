import { addEventListener, configure, refresh } from '@react-native-community/netinfo';
import type { Connectivity } from './types';
import { withTimeout } from '@/utils/time';

const TIMEOUT_MS = 1000;

// Otherwise the library polls an outside URL every minute for a result that the app never reads.
configure({ reachabilityShouldRun: () => false });

export const connectivity: Connectivity = {
  // `fetch` would repeat the last report, which is old when the app was suspended.
  isConnected: () =>
    withTimeout(refresh(), TIMEOUT_MS).then(
      ({ isConnected }) => isConnected,
      () => null,
    ),
  watch: (listener) => addEventListener(({ isConnected }) => listener(isConnected)),
};

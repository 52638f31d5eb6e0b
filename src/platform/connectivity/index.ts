import { addEventListener, configure, refresh } from '@react-native-community/netinfo';
import type { Connectivity } from './types';

// Otherwise the library polls an outside URL every minute for a result that the app never reads.
configure({ reachabilityShouldRun: () => false });

export const connectivity: Connectivity = {
  // `fetch` would repeat the last report, which is old when the app was suspended.
  isConnected: async () => (await refresh()).isConnected,
  watch: (listener) => addEventListener(({ isConnected }) => listener(isConnected)),
};

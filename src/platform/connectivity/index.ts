import { addEventListener, configure, fetch } from '@react-native-community/netinfo';
import type { Connectivity } from './types';

// Otherwise the library polls an outside URL every minute for a result that the app never reads.
configure({ reachabilityShouldRun: () => false });

export const connectivity: Connectivity = {
  isConnected: async () => (await fetch()).isConnected,
  watch: (listener) => addEventListener(({ isConnected }) => listener(isConnected)),
};

import { addEventListener, configure, fetch } from '@react-native-community/netinfo';
import type { Connectivity } from './types';

// Otherwise the library calls an outside address every minute, for an answer that nobody reads.
configure({ reachabilityShouldRun: () => false });

export const connectivity: Connectivity = {
  isConnected: async () => (await fetch()).isConnected,
  watch: (listener) => addEventListener(({ isConnected }) => listener(isConnected)),
};

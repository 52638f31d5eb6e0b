import type { Biometrics } from './types';

declare global {
  var playedBiometrics: Biometrics | undefined;
}

const noSensor: Biometrics = {
  sensor: async () => ({ available: false, type: null }),
  confirm: async () => false,
};

// A page can't release a password for a finger. A journey may play a sensor by setting this global
// before the page loads; that opens nothing, for whoever can set it can read all the page keeps.
export const biometrics: Biometrics = globalThis.playedBiometrics ?? noSensor;

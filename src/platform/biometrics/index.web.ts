import type { Biometrics } from './types';

declare global {
  var playedBiometrics: Biometrics | undefined;
}

const noSensor: Biometrics = {
  sensor: async () => ({ available: false, type: null }),
  confirm: async () => false,
};

// A browser has no biometric login. A journey can fake a sensor by setting this global before the
// page loads. That is safe: a script that can set it can already read the page's storage.
export const biometrics: Biometrics = globalThis.playedBiometrics ?? noSensor;

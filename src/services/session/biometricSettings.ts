import { keyValueStore } from '@/platform/keyValueStore';

const ENABLED = 'isBiometricEnabled';
const MANUAL_LOGOUT = 'manualLogout';
const SENSOR = 'selectedBiometry';

/** What the phone remembers about logging in by finger or face. */
export const biometricSettings = {
  isEnabled: async () => (await keyValueStore.get(ENABLED)) === 'true',
  setEnabled: (enabled: boolean) => keyValueStore.set(ENABLED, String(enabled)),

  /** Whoever left by his own hand is not logged in again by the app. */
  isLoggedOutByHand: async () => (await keyValueStore.get(MANUAL_LOGOUT)) === 'true',
  /** Every successful login calls this. */
  forgetManualLogout: () => keyValueStore.remove(MANUAL_LOGOUT),
  async turnOffByLogout(): Promise<void> {
    await keyValueStore.set(MANUAL_LOGOUT, 'true');
    await biometricSettings.setEnabled(false);
  },

  /** "FaceID", "TouchID" or "Biometrics". */
  preferredSensor: () => keyValueStore.get(SENSOR),
  setPreferredSensor: (type: string) => keyValueStore.set(SENSOR, type),
};

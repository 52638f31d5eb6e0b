import { keyValueStore } from '@/platform/keyValueStore';
import { printError } from '@/utils/printError';

const ENABLED = 'isBiometricEnabled';
const MANUAL_LOGOUT = 'manualLogout';
const SENSOR = 'selectedBiometry';

/** The stored biometric-login settings. */
export const biometricSettings = {
  isEnabled: async () => (await keyValueStore.get(ENABLED)) === 'true',
  setEnabled: (enabled: boolean) => keyValueStore.set(ENABLED, String(enabled)),

  isLoggedOutByHand: async () => (await keyValueStore.get(MANUAL_LOGOUT)) === 'true',
  /**
   * Whether an automatic biometric login may start: it is enabled, and the customer has not logged
   * out by hand. False when the settings can't be read.
   */
  allowsAutomaticLogin: async () => {
    try {
      return (
        !(await biometricSettings.isLoggedOutByHand()) && (await biometricSettings.isEnabled())
      );
    } catch (error) {
      printError('Erro ao ler as opções da biometria:', error);
      return false;
    }
  },
  /** Every successful login calls this. Never rejects: a full storage must not fail the login. */
  forgetManualLogout: () =>
    keyValueStore
      .remove(MANUAL_LOGOUT)
      .catch((error) => printError('Erro ao guardar após login:', error)),
  async turnOffByLogout(): Promise<void> {
    await keyValueStore.set(MANUAL_LOGOUT, 'true');
    await biometricSettings.setEnabled(false);
  },

  /** "FaceID", "TouchID" or "Biometrics". */
  preferredSensor: () => keyValueStore.get(SENSOR),
  setPreferredSensor: (type: string) => keyValueStore.set(SENSOR, type),
};

import {
  AuthenticationType,
  SecurityLevel,
  authenticateAsync,
  getEnrolledLevelAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import { Platform } from 'react-native';
import type { Biometrics, SensorType } from './types';

async function sensorType(): Promise<SensorType> {
  // An Android device may offer several sensors, and the prompt picks one.
  if (Platform.OS !== 'ios') return 'Biometrics';
  const types = await supportedAuthenticationTypesAsync();
  return types.includes(AuthenticationType.FACIAL_RECOGNITION) ? 'FaceID' : 'TouchID';
}

export const biometrics: Biometrics = {
  async sensor() {
    // Weak biometrics, such as a face unlock that accepts a photo, must not unlock the password.
    const available = (await getEnrolledLevelAsync()) === SecurityLevel.BIOMETRIC_STRONG;
    return { available, type: available ? await sensorType() : null };
  },

  async confirm(promptMessage) {
    const { success } = await authenticateAsync({
      promptMessage,
      cancelLabel: 'Cancel',
      disableDeviceFallback: true,
      // Hides the password button of iOS, which would only end the prompt.
      fallbackLabel: '',
      biometricsSecurityLevel: 'strong',
    });
    return success;
  },
};

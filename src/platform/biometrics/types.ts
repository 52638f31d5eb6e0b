export type SensorType = 'TouchID' | 'FaceID' | 'Biometrics';

export interface Biometrics {
  sensor(): Promise<{ available: boolean; type: SensorType | null }>;
  /** Asks for finger or face, never for the device's PIN. Anything but a match is false. */
  confirm(message: string): Promise<boolean>;
}

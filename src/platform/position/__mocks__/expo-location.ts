import { nativeCall } from '../../../../test/device';

// Jest stand-in: the location permission is denied.
const denied = { status: 'denied', granted: false, canAskAgain: false };

export const Accuracy = { Low: 2 };
export const getForegroundPermissionsAsync = async () => denied;
export const requestForegroundPermissionsAsync = nativeCall('location.permission', () => denied);
export const getCurrentPositionAsync = nativeCall('location.position', () => {
  throw new Error('Not authorized');
});

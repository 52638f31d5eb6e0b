import type { DeviceData } from './types';

// The service gives its SDK to its customers only; it goes in here. Until then no session can be
// had, which orders bear: they go without a device fingerprint.
export const deviceData: DeviceData = {
  start: () => {},
  generateSessionId: async () => {
    throw new Error('No anti-fraud service');
  },
  collectDeviceInformation: async () => {},
  stop: () => {},
};

import { recordCall } from './calls';
import { clock } from '@/utils/clock';

/** Watches how a device is used while a purchase is paid; every call names the app's key. */
export interface AntiFraud {
  start(appKey: string): void;
  /** What a card is sent with, so that the service can look the device up. */
  generateSessionId(appKey: string): Promise<string>;
  collectDeviceInformation(appKey: string, sessionId: string): Promise<void>;
  stop(appKey: string): void;
}

export const antiFraud: AntiFraud = {
  start: (appKey) => recordCall('antiFraud.start', appKey),
  async generateSessionId(appKey) {
    recordCall('antiFraud.generateSessionId', appKey);
    return `local-session-${clock.now()}`;
  },
  async collectDeviceInformation(appKey, sessionId) {
    recordCall('antiFraud.collectDeviceInformation', appKey, sessionId);
  },
  stop: (appKey) => recordCall('antiFraud.stop', appKey),
};

import { recordCall } from './calls';
import { clock } from '@/utils/clock';

/** The anti-fraud SDK, which fingerprints the device during payment. Not connected yet. */
export interface AntiFraud {
  start(appKey: string): void;
  /** The id sent with a card payment, by which the service looks the device up. */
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

import { recordCall } from './calls';

interface AttributionEvent {
  token: string;
  /** In this order. */
  callbackParameters: [name: string, value: string][];
  revenue?: { amount: number; currency: string };
  deduplicationId?: string;
}

/** The attribution SDK, which links installs and purchases to campaigns. */
export interface Attribution {
  start(config: { appToken: string; environment: 'production' }): void;
  /** Called when the app's root unmounts. */
  close(): void;
  /** Calls back with the device's attribution id, unless it has none yet. */
  getId(callback: (id: string) => void): void;
  trackEvent(event: AttributionEvent): void;
}

export const attribution: Attribution = {
  start: (config) => recordCall('attribution.start', config),
  close: () => recordCall('attribution.close'),
  getId: (callback) => {
    recordCall('attribution.getId');
    callback('local-device');
  },
  trackEvent: (event) => recordCall('attribution.trackEvent', event),
};

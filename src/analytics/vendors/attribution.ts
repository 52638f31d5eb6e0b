import { recordCall } from './calls';

export interface AttributionEvent {
  token: string;
  /** In this order. */
  callbackParameters: [name: string, value: string][];
  revenue?: { amount: number; currency: string };
  deduplicationId?: string;
}

/** Tells which campaign brought a customer. */
export interface Attribution {
  start(config: { appToken: string; environment: 'production' }): void;
  /** The app's root goes away. */
  close(): void;
  /** The id that the service gave this device. */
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

/** The anti-fraud service's look at the device while a card is typed. */
export interface DeviceData {
  start(appKey: string): void;
  /** Opens a session, whose id travels with the card. Fails when none can be had. */
  generateSessionId(appKey: string): Promise<string>;
  collectDeviceInformation(appKey: string, sessionId: string): Promise<void>;
  stop(appKey: string): void;
}

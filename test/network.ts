type Listener = (state: { isConnected: boolean }) => void;

/** What the stand-in for the phone's network module reports. */
export const network = {
  isConnected: true,
  listeners: new Set<Listener>(),

  report(isConnected: boolean): void {
    network.isConnected = isConnected;
    network.listeners.forEach((listener) => listener({ isConnected }));
  },

  /** Leaves and returns, as a phone does that changes from Wi-Fi to mobile data. */
  reconnect(): void {
    network.report(false);
    network.report(true);
  },
};

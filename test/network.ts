type Listener = (state: { isConnected: boolean }) => void;

/** What the stand-in for the phone's network module reports. */
export const network = {
  isConnected: true,
  listeners: new Set<Listener>(),

  report(isConnected: boolean): void {
    network.isConnected = isConnected;
    network.listeners.forEach((listener) => listener({ isConnected }));
  },
};

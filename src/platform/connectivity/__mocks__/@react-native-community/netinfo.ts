// Stands in for the device in every Jest test: always connected.
const state = { isConnected: true };

export const configure = () => {};
export const fetch = async () => state;
export function addEventListener(listener: (now: typeof state) => void) {
  listener(state);
  return () => {};
}

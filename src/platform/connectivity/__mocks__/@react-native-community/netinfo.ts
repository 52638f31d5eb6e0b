import { nativeCall } from '../../../../../test/device';

// Jest stand-in: always connected.
const state = { isConnected: true };

export const configure = () => {};
export const refresh = nativeCall('network.state', () => state);
export function addEventListener(listener: (now: typeof state) => void) {
  listener(state);
  return () => {};
}

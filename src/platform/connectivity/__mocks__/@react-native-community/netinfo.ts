import { nativeCall } from '../../../../../test/device';
import { network } from '../../../../../test/network';

// Jest stand-in, driven through test/network.ts.
export const configure = () => {};
export const refresh = nativeCall('network.state', () => network);
export function addEventListener(listener: (now: { isConnected: boolean }) => void) {
  network.listeners.add(listener);
  listener(network);
  return () => network.listeners.delete(listener);
}

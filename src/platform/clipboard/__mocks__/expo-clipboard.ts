import { nativeCall } from '../../../../test/device';

// Jest stand-in. Tests read what was copied with getStringAsync.
let copied = '';

export const getStringAsync = async () => copied;
export const setStringAsync = nativeCall('clipboard.copy', (text: string) => {
  copied = text;
  return true;
});

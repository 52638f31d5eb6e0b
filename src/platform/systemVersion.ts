import { Platform } from 'react-native';

/** Of the operating system, as it tells it itself; a browser has none to tell. */
export const systemVersion = Platform.Version;

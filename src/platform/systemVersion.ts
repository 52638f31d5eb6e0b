import { Platform } from 'react-native';

/** The operating system's version. A browser reports none. */
export const systemVersion = Platform.Version;

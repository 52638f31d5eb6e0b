/** For `useNativeDriver`: moves and fades run beside the app's own code, where the system can. */
export const NATIVE_DRIVER = true;

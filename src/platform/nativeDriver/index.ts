/** The value for `useNativeDriver`; a browser has no native driver. */
export const NATIVE_DRIVER = true;

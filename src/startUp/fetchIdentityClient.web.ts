/**
 * The back ends answer nobody without the app's token, so the home waits for the library that gets
 * it: its code is on the way while the rest of the app is still being read.
 */
void import('@/services/session/identityClient').catch(() => {});

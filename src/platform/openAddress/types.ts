/**
 * Hands an address to the app that the device has for it: browser, dialler, wallet, messenger.
 * Fails when there is none.
 */
export type OpenAddress = (address: string) => Promise<void>;

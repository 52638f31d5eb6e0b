/**
 * Opens a URL in the app registered for it (browser, dialler, wallet, messenger). Rejects when
 * there is none.
 */
export type OpenAddress = (address: string) => Promise<void>;

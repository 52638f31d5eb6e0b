/**
 * Offers a text to the shopper's other apps. Done when the sheet closes, whether anything was
 * shared or not; fails when it could not open.
 */
export type Share = (content: { message: string; title?: string }) => Promise<void>;

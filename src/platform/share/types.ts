/**
 * Opens the share sheet. Resolves when it closes, whether or not anything was shared; rejects when
 * it can't open.
 */
export type Share = (content: { message: string; title?: string }) => Promise<void>;

/** Browsers ignore `aria-label` on plain text, so the text gets a role that supports it. */
export const sayInstead = (words: string): object => ({ role: 'img', 'aria-label': words });

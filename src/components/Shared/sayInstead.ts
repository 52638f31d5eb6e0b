/** For a text that is seen otherwise than it is said: a struck price, a bare number. */
export const sayInstead = (words: string): object => ({ 'aria-label': words });

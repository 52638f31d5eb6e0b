/** Gives a text another wording for screen readers, such as a struck-through price. */
export const sayInstead = (words: string): object => ({ 'aria-label': words });

/** Browsers heed other words only for what can have a name of its own, as a picture has. */
export const sayInstead = (words: string): object => ({ role: 'img', 'aria-label': words });

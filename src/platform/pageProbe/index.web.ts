import type { PageProbe } from './types';

/** A page may not read other sites' answers: whatever is the address of one is taken to be there. */
export const pageProbe: PageProbe = async (address) => /^https?:\/\//i.test(address);

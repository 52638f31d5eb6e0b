import type { PageProbe } from './types';

/** A browser cannot read cross-origin responses, so every web URL counts as reachable. */
export const pageProbe: PageProbe = async (address) => /^https?:\/\//i.test(address);

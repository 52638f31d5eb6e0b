import { http } from '../http';
import type { PageProbe } from './types';

/** A phone sets no limit of its own, and a link must not open minutes after it was pressed. */
const TIMEOUT_MS = 30_000;

export const pageProbe: PageProbe = async (address) => {
  try {
    return (await http.get(address, { timeout: TIMEOUT_MS })).status === 200;
  } catch {
    return false;
  }
};

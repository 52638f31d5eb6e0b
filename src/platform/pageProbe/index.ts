import { http } from '../http';
import type { PageProbe } from './types';

export const pageProbe: PageProbe = async (address) => {
  try {
    return (await http.get(address)).status === 200;
  } catch {
    return false;
  }
};

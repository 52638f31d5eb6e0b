import type { OpenAddress } from './types';

// The schemes that a browser can open. Others must reject, so that the caller uses its fallback;
// "javascript:" would also run inside the app's origin.
const NEW_TAB = ['http:', 'https:'];
const SAME_TAB = ['tel:', 'mailto:'];

export const openAddress: OpenAddress = async (address) => {
  const { protocol, href } = new URL(address, location.href);
  if (NEW_TAB.includes(protocol)) window.open(href, '_blank', 'noopener');
  else if (SAME_TAB.includes(protocol)) location.assign(href);
  else throw new Error(`No app for "${protocol}" addresses`);
};

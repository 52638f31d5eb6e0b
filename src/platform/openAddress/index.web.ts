import type { OpenAddress } from './types';

// What a page can open without knowing whether an app answers. The rest must fail, so that the
// caller's other way is taken, and "javascript:" would run inside the shop.
const NEW_TAB = ['http:', 'https:'];
const SAME_TAB = ['tel:', 'mailto:'];

export const openAddress: OpenAddress = async (address) => {
  const { protocol, href } = new URL(address, location.href);
  if (NEW_TAB.includes(protocol)) window.open(href, '_blank', 'noopener');
  else if (SAME_TAB.includes(protocol)) location.assign(href);
  else throw new Error(`No app for "${protocol}" addresses`);
};

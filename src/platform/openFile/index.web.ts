import type { OpenFile } from './types';
import { clock } from '@/utils/clock';

export const openFile: OpenFile = async ({ name, type, base64 }) => {
  const bytes = Uint8Array.from(atob(base64), (sign) => sign.charCodeAt(0));
  const url = URL.createObjectURL(new Blob([bytes], { type }));
  // A download, since a file from a back end must not run as a page of the shop.
  Object.assign(document.createElement('a'), {
    href: url,
    download: name.split('/').pop(),
  }).click();
  clock.after(60_000, () => URL.revokeObjectURL(url));
};

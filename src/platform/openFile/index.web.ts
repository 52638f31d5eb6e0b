import type { OpenFile } from './types';
import { clock } from '@/utils/clock';

export const openFile: OpenFile = async ({ name, type, base64 }) => {
  const bytes = Uint8Array.from(atob(base64), (sign) => sign.charCodeAt(0));
  const url = URL.createObjectURL(new Blob([bytes], { type }));
  // Download the file: opened as a page, it could run scripts in the app's origin.
  Object.assign(document.createElement('a'), {
    href: url,
    download: name.split('/').pop(),
  }).click();
  clock.after(60_000, () => URL.revokeObjectURL(url));
};

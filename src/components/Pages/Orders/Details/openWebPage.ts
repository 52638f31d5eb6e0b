import { openAddress } from '@/platform/openAddress';
import { printError } from '@/utils/printError';

/** Opens a URL from an order outside the app. Anything but http and https is ignored. */
export function openWebPage(url = ''): void {
  if (!/^https?:\/\//i.test(url)) return;
  openAddress(url).catch((error) => printError("Couldn't load page", error));
}

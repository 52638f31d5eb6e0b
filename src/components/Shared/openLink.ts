import { handleRequestError } from './messages';
import { openAddress } from '@/platform/openAddress';

/** Whether a link from untrusted content may be opened: only http, https, mailto and tel. */
export const isSafeLink = (url: string): boolean => /^(https?:\/\/|mailto:|tel:)/i.test(url);

/** Opens a link from untrusted content outside the app. Ignores unsafe links and never rejects. */
export async function openLink(url: string): Promise<void> {
  if (isSafeLink(url)) await openAddress(url).catch(() => handleRequestError());
}

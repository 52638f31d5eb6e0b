import { clipboard } from '../clipboard';
import { showSnackbar } from '../snackbar';
import type { Share } from './types';

export const share: Share = async ({ message, title }) => {
  if (!navigator.share) {
    // Most desktop browsers have no share sheet.
    await clipboard.copy(message);
    return showSnackbar({ text: 'Link copiado!' });
  }
  await navigator.share({ text: message, title }).catch((error: Error) => {
    if (error.name !== 'AbortError') throw error;
  });
};

/*
 * Both functions show a snackbar, with a default text when the message is missing, null or empty.
 */
import { showSnackbar } from '@/platform/snackbar';
import { colors } from '@/theme/colors';

/** Shows an error snackbar. */
export function handleRequestError(message?: string | null): void {
  showSnackbar({
    text: message || 'Aconteceu algo inesperado!',
    backgroundColor: colors.dangerColor,
  });
}

export function handleRequestSuccess(message?: string | null): void {
  showSnackbar({ text: message || 'Concluído!' });
}

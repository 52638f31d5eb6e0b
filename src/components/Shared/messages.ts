import { showSnackbar } from '@/platform/snackbar';
import { colors } from '@/theme/colors';

/** Tells the shopper that what he asked for failed. */
export function handleRequestError(message?: string | null): void {
  showSnackbar({
    text: message || 'Aconteceu algo inesperado!',
    backgroundColor: colors.dangerColor,
  });
}

export function handleRequestSuccess(message?: string | null): void {
  showSnackbar({ text: message || 'Concluído!' });
}

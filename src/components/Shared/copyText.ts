import { handleRequestError } from './messages';
import { clipboard } from '@/platform/clipboard';
import { showSnackbar } from '@/platform/snackbar';

/** Copies a code and says in a snackbar whether that worked. Never rejects. */
export async function copyText(
  code: string,
  success = 'Código copiado com sucesso!',
  failure = 'Não foi possível copiar o código.',
): Promise<void> {
  try {
    await clipboard.copy(code);
    showSnackbar({ text: success });
  } catch {
    handleRequestError(failure);
  }
}

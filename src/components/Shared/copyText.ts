import { handleRequestError } from './messages';
import { clipboard } from '@/platform/clipboard';
import { showSnackbar } from '@/platform/snackbar';

/** Copies a code and says in a snackbar whether that worked. Never rejects. */
export async function copyText(code: string, text = 'Código copiado com sucesso!'): Promise<void> {
  try {
    await clipboard.copy(code);
    showSnackbar({ text });
  } catch {
    handleRequestError('Não foi possível copiar o código.');
  }
}

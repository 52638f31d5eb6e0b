import { showDialog } from '@/platform/dialog';
import { photos } from '@/platform/photos';
import { MAX_FILE_BYTES } from '@/services/tickets/protocolsServices';

export interface SelectedPhoto {
  name: string;
  base64: string;
}

/** Undefined when the customer cancels, or when an alert has said why the photo was refused. */
export async function pickPhoto(): Promise<SelectedPhoto | undefined> {
  try {
    const [photo] = await photos.pick({ limit: 1, base64: true });
    if (!photo) return undefined;
    if ((photo.size ?? 0) > MAX_FILE_BYTES) {
      showDialog({ title: 'Arquivo selecionado é muito grande, limite é 2MB' });
    } else if (!photo.base64) {
      showDialog({ title: 'Erro', text: 'Não foi possível obter o arquivo em base64.' });
    } else return { name: photo.name || 'arquivo', base64: photo.base64 };
  } catch {
    showDialog({ title: 'Erro ao selecionar arquivo' });
  }
  return undefined;
}

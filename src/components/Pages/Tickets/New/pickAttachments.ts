import { showDialog } from '@/platform/dialog';
import { photos } from '@/platform/photos';
import { type FileUpload, MAX_FILE_BYTES } from '@/services/tickets/protocolsServices';

export const MAX_ATTACHMENTS = 4;
const NAME_LENGTH = 15;

/** Opens the photo library and returns the accepted photos. Reports refusals; never rejects. */
export async function pickAttachments(): Promise<FileUpload[]> {
  const picked = await photos.pick({ limit: MAX_ATTACHMENTS, base64: true }).catch((error) => {
    showDialog({ title: 'Error', text: error?.message });
    return [];
  });
  return picked.flatMap(({ name = '', size = 0, base64 }) => {
    if (size > MAX_FILE_BYTES) {
      showDialog({ title: 'Erro', text: `Arquivo "${name}" é muito grande, limite é 2MB` });
      return [];
    }
    return name && base64 ? [{ name: name.slice(-NAME_LENGTH), content: base64 }] : [];
  });
}

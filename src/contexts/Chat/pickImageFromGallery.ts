/*
 * Takes one picture from the photo library and stores it in the chat session as the selected file,
 * or shows a dialog when it is too large or has no content.
 */
import { showDialog } from '@/platform/dialog';
import { photos } from '@/platform/photos';
import { sameConversation, updateChatSession } from '@/stores/chat/chatSession';

/** The picture travels inside one socket frame. */
const MAX_BYTES = 2 * 1024 * 1024;

export const showChatError = (text: string) => showDialog({ title: 'Erro', text });

/** Lets the customer choose the picture for the next message. Never rejects. */
export async function pickImageFromGallery(): Promise<void> {
  const isCurrent = sameConversation();
  const picked = await photos
    .pick({ base64: true })
    .catch(() => showDialog({ title: 'Erro ao selecionar arquivo' }));
  if (!picked?.[0] || !isCurrent()) return;
  // Without a reported size, it is derived from the base64 text, where 4 characters hold 3 bytes:
  // 2,800,000 characters give 2,100,000 bytes, just over the limit.
  const { name, type, base64 = '', size = Math.ceil((base64.length * 3) / 4) } = picked[0];
  if (size > MAX_BYTES) return showChatError('Arquivo selecionado é muito grande, limite é 2MB');
  if (!base64) return showChatError('Não foi possível obter o arquivo.');
  updateChatSession({
    selectedFile: { name: name || 'imagem.jpg', base64, mimeType: type || 'image/jpeg' },
  });
}

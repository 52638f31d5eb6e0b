/*
 * Opens one attachment at a time: a tap stores the wanted attachment, which starts the load, and
 * the resulting file goes to the preview. Closing clears the wanted attachment, and a failed load
 * does the same before it alerts the customer.
 */
import { useState } from 'react';
import { useTicketAlert } from '../parts/TicketLoginNeeded';
import { showDialog } from '@/platform/dialog';
import type { ProtocolAttachment } from '@/services/tickets/protocolRecords';
import { protocolsServices } from '@/services/tickets/protocolsServices';
import { useLoad } from '@/stores/useLoad';

/** `localBase64` is the content of a photo that was just sent from this device. */
export type Attachment = ProtocolAttachment & { localBase64?: string };

export interface OpenedFile {
  name?: string;
  base64: string;
  isPdf: boolean;
}

async function loadFile({ name, key = '', localBase64 }: Attachment): Promise<OpenedFile> {
  // A photo sent from this device is already at hand, so it needs neither a key nor a request.
  if (localBase64) return { name, base64: localBase64, isPdf: false };
  const base64 = await protocolsServices.getProtocolFile(key);
  return { name, base64, isPdf: /\.pdf$/i.test(name ?? '') };
}

/** Loads the attachment that was tapped last. Pass `preview` to `AttachmentPreview`. */
export function useAttachmentPreview(failureText: string) {
  const alertFailure = useTicketAlert();
  const [wanted, setWanted] = useState<Attachment>();
  const onClose = () => setWanted(undefined);
  const { data: file, isLoading } = useLoad(wanted && (() => loadFile(wanted)), [wanted], {
    onError(error) {
      // Tapping the same attachment again would otherwise set the same object, which changes no
      // state and starts no new load.
      onClose();
      alertFailure(error, failureText);
    },
  });

  function handleOpenAttachment(attachment: Attachment): void {
    if (attachment.localBase64 || attachment.key) setWanted(attachment);
    else showDialog({ title: 'Erro', text: 'Arquivo não encontrado.' });
  }

  // The key must be non-empty, or two attachments without one would match each other as undefined.
  const isOpening = ({ key }: Attachment) => isLoading && Boolean(key) && key === wanted?.key;
  return { handleOpenAttachment, isOpening, preview: { file, onClose } };
}

export type AttachmentOpener = Omit<ReturnType<typeof useAttachmentPreview>, 'preview'>;

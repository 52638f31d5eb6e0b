/*
 * Holds the state of the new-ticket form and sends it. Text and photos wait in state until
 * `submit`, which first gets a captcha token and then creates the ticket; without a token no
 * ticket is created. A snackbar tells the outcome, and a failure keeps the entered data for
 * another try.
 */
import { useNavigation } from '@react-navigation/native';
import { useLogin } from '@/contexts/Login/loginSession';
import { captcha } from '@/platform/captcha';
import { type Photo, photos } from '@/platform/photos';
import { showSnackbar } from '@/platform/snackbar';
import { createPortalTicket } from '@/services/tickets/accountTickets';
import { useCustomerState } from '@/stores/useCustomerState';
import { printError } from '@/utils/printError';
import { useSubmit } from '@/stores/useSubmit';

const CAPTCHA_TIMEOUT_MS = 15_000;

/**
 * Renames `name` to `fileName` and `size` to `fileSize` for the request. Other fields of a photo
 * are left out unless added here.
 */
function pickerRecord({ uri, name, type, size, width, height }: Photo) {
  return { uri, fileName: name, type, fileSize: size, width, height };
}

export function usePortalTicket(orderNumber?: string) {
  const navigation = useNavigation();
  const user = useLogin((session) => session.userData) || undefined;
  const [subject, setSubject] = useCustomerState('');
  const [description, setDescription] = useCustomerState('');
  const [attachments, setAttachments] = useCustomerState<Photo[]>([]);

  async function exportFile(): Promise<void> {
    try {
      const picked = await photos.pick();
      // A new pick replaces the earlier photos. An empty one, as when nothing was chosen, keeps
      // them.
      if (picked.length) setAttachments(picked);
    } catch (error) {
      printError('Error picking file', error);
    }
  }

  const { submit, isSubmitting } = useSubmit(async () => {
    // A rejected token request becomes an empty token, so both cases stop at the next check.
    const recaptchatoken = await captcha.formToken(CAPTCHA_TIMEOUT_MS).catch(() => '');
    if (!recaptchatoken) return;
    try {
      await createPortalTicket({
        cpf: user?.document ?? undefined,
        email: user?.email ?? undefined,
        phone: user?.phone ?? undefined,
        orderNumber,
        marketplace: 'NORV STORE B2C',
        subject,
        description,
        attachments: attachments.map(pickerRecord),
        recaptchatoken,
      });
      showSnackbar({ text: 'Atendimento enviado com sucesso!' });
      // The customer may have left while the request ran, and going back then would close a
      // different screen.
      if (navigation.isFocused()) navigation.goBack();
    } catch {
      showSnackbar({ text: 'Não foi possível abrir o protocolo! Tente novamente mais tarde.' });
    }
  });

  const fields = { subject, setSubject, description, setDescription, attachments };
  return { ...fields, exportFile, submit, isSubmitting };
}

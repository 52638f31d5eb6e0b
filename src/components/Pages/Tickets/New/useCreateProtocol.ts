import { createSendOnce, OutcomeUnknownError, shownPart } from '../createSendOnce';
import type { TicketForm } from './useTicketForm';
import { markPage } from '@/navigation/navigationRef';
import type { ScreenProps } from '@/navigation/params';
import { captcha } from '@/platform/captcha';
import { showDialog } from '@/platform/dialog';
import { notifications } from '@/platform/notifications';
import { sendLog } from '@/services/admin/sendLog';
import { onCustomerLeft, sameCustomer } from '@/services/session/currentCustomer';
import {
  getMessageAttachments,
  getProtocolMessages,
  getProtocolsFromResponse,
  type ProtocolId,
  TICKET_CREATED_LATE_EVENT,
} from '@/services/tickets/protocolRecords';
import { protocolsAuthService } from '@/services/tickets/protocolsAuthService';
import {
  type Created,
  createdProtocolId,
  type NewProtocolBody,
  protocolsServices,
} from '@/services/tickets/protocolsServices';
import { useLoad } from '@/stores/useLoad';
import { clock } from '@/utils/clock';
import { events } from '@/utils/events';
import { parseIsoDate } from '@/utils/localDays';
import { useSubmit } from '@/stores/useSubmit';

const CAPTCHA_TIMEOUT_MS = 60_000;
const FAILED = 'Não foi possível concluir a abertura do protocolo';
const UNKNOWN =
  'Não foi possível confirmar a abertura do protocolo. Confira seus protocolos antes de tentar novamente.';

type TicketContent = Omit<NewProtocolBody, 'recaptchatoken'>;

const contentOf = ({ values, businessType, purchaseType }: TicketForm): TicketContent => ({
  name: values.name,
  email: values.email,
  phone: values.phone,
  document: values.document,
  order_id: values.order,
  subject: [values.subject],
  message: values.description,
  attachments: values.attachments,
  marketplace: 'NORV_STORE',
  channel: 'FALE_CONOSCO_APP',
  business_type: businessType,
  purchase_type: businessType === 'B2B' ? purchaseType : null,
});

/** How far the back end's clock may be behind the device's. */
const CLOCK_DIFFERENCE_MS = 3_600_000;

// It outlives the form, which closes when the connection is lost.
const { sendOnce, forgetSent, forgetAll } = createSendOnce<TicketContent, Created, number>();
onCustomerLeft(forgetAll);

/** Tickets that the customer knows of. The next one may have the same content. */
const reportedIds = new Set<string>();

/** A ticket with this content that was created since then and has not been reported yet. */
async function findCreated(content: TicketContent, since: number) {
  const page = await protocolsAuthService.withAuthRetry((token) =>
    protocolsServices.getProtocolsPage({ token, business_type: content.business_type }),
  );
  const recent = getProtocolsFromResponse(page).filter(
    ({ id, creationDate }) =>
      !reportedIds.has(`${id}`) &&
      parseIsoDate(creationDate).getTime() > since - CLOCK_DIFFERENCE_MS,
  );
  for (const { id, subject = '', orderId } of recent) {
    const [first = {}] = getProtocolMessages(await protocolsServices.getProtocol(id));
    const { message = '' } = first;
    const attachments = getMessageAttachments(first);
    const shown = shownPart({ subject: [subject], order_id: orderId, message, attachments });
    if (shown === shownPart(content)) return { id };
  }
  return undefined;
}

/** Never rejects. */
async function registerCreatedProtocol(id: ProtocolId, email: string): Promise<void> {
  try {
    const fcm = (await notifications.token()) ?? '';
    await protocolsServices.registerProtocolForNotifications({ protocolId: `${id}`, email, fcm });
  } catch (error) {
    sendLog(error, 'protocols.registerProtocolForNotifications');
  }
}

export function useCreateProtocol(
  form: TicketForm,
  { navigation }: Pick<ScreenProps<'NewProtocol'>, 'navigation'>,
) {
  // One token serves every attempt of this screen, and the back end also accepts none.
  const { data: captchaToken } = useLoad(() => captcha.formToken(CAPTCHA_TIMEOUT_MS), []);

  return useSubmit(async () => {
    if (form.problem) return showDialog({ title: 'Erro', text: form.problem });
    const isSameCustomer = sameCustomer();
    // The customer can go elsewhere while the request runs. An alert then reports the outcome.
    const hasLeft = markPage();
    const content = contentOf(form);
    let protocol: ProtocolId | undefined;
    try {
      const body = { ...content, recaptchatoken: captchaToken ?? '' };
      const created = await sendOnce(
        content,
        clock.now(),
        () => protocolsServices.createFaleConoscoProtocol(body),
        (since) => findCreated(content, since),
      );
      protocol = createdProtocolId(created);
    } catch (error) {
      if (!isSameCustomer()) return undefined;
      const isUnknown = error instanceof OutcomeUnknownError;
      return hasLeft()
        ? showDialog({ title: 'Erro', text: isUnknown ? UNKNOWN : FAILED })
        : navigation.navigate('ProtocolFailure', { isUnknown });
    }
    if (!isSameCustomer()) return undefined;
    forgetSent();
    form.clearRequest();
    if (protocol) {
      reportedIds.add(`${protocol}`);
      void registerCreatedProtocol(protocol, content.email);
    }
    if (!hasLeft()) return navigation.navigate('FinishedFlow', { protocol });
    events.emit(TICKET_CREATED_LATE_EVENT);
    return showDialog({ title: 'Protocolo aberto' });
  });
}

import { useRef } from 'react';
import { createSendOnce } from '../createSendOnce';
import type { TicketForm } from './useTicketForm';
import type { ScreenProps } from '@/navigation/params';
import { captcha } from '@/platform/captcha';
import { showDialog } from '@/platform/dialog';
import { notifications } from '@/platform/notifications';
import { sendLog } from '@/services/sendLog';
import { sameCustomer } from '@/services/session/currentCustomer';
import {
  getProtocolMessages,
  getProtocolsFromResponse,
  type ProtocolId,
  TICKET_CREATED_LATE_EVENT,
} from '@/services/tickets/protocolRecords';
import { protocolsAuthService } from '@/services/tickets/protocolsAuthService';
import {
  createdProtocolId,
  type NewProtocolBody,
  protocolsServices,
} from '@/services/tickets/protocolsServices';
import { useLoad } from '@/stores/useLoad';
import { events } from '@/utils/events';
import { parseIsoDate } from '@/utils/localDays';
import { useSubmit } from '@/utils/useSubmit';

const CAPTCHA_TIMEOUT_MS = 60_000;

const bodyOf = (
  { values, businessType, purchaseType }: TicketForm,
  recaptchatoken = '',
): NewProtocolBody => ({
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
  recaptchatoken,
});

/** How far the back end's clock may be behind the device's. */
const CLOCK_DIFFERENCE_MS = 60_000;

/** A ticket with the same content that was created since then. */
async function findCreated(body: NewProtocolBody, since: number) {
  const { business_type, subject, order_id, message } = body;
  const page = await protocolsAuthService.withAuthRetry((token) =>
    protocolsServices.getProtocolsPage({ token, business_type }),
  );
  const created = getProtocolsFromResponse(page).find(
    (ticket) =>
      ticket.subject === subject[0] &&
      ticket.orderId === order_id &&
      parseIsoDate(ticket.creationDate).getTime() > since - CLOCK_DIFFERENCE_MS,
  );
  if (!created) return undefined;
  const [first] = getProtocolMessages(await protocolsServices.getProtocol(created.id));
  return (first?.message ?? '') === message ? { id: created.id } : undefined;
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
  { navigation, route }: ScreenProps<'NewProtocol'>,
) {
  // One token serves every attempt of this screen, and the back end also accepts none.
  const { data: captchaToken } = useLoad(() => captcha.formToken(CAPTCHA_TIMEOUT_MS), []);

  const sendOnce = useRef(createSendOnce());

  // The customer can go back while the request runs. An alert then reports the outcome.
  const isOpen = () => navigation.getState().routes.some(({ key }) => key === route.key);

  return useSubmit(async () => {
    if (form.problem) return showDialog({ title: 'Erro', text: form.problem });
    const isSameCustomer = sameCustomer();
    const body = bodyOf(form, captchaToken);
    let protocol: ProtocolId | undefined;
    try {
      const created = await sendOnce.current(
        () => protocolsServices.createFaleConoscoProtocol(body),
        (since) => findCreated(body, since),
      );
      protocol = createdProtocolId(created);
    } catch {
      if (!isSameCustomer()) return undefined;
      const text = 'Não foi possível concluir a abertura do protocolo';
      return isOpen()
        ? navigation.navigate('ProtocolFailure')
        : showDialog({ title: 'Erro', text });
    }
    if (!isSameCustomer()) return undefined;
    sendOnce.current = createSendOnce();
    form.clearRequest();
    if (protocol) void registerCreatedProtocol(protocol, body.email);
    if (isOpen()) return navigation.navigate('FinishedFlow', { protocol });
    events.emit(TICKET_CREATED_LATE_EVENT);
    return showDialog({ title: 'Protocolo aberto' });
  });
}

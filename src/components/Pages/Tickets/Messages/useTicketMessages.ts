import { useMemo, useRef, useState } from 'react';
import { createSendOnce, OutcomeUnknownError } from '../createSendOnce';
import { needsTicketLogin, useTicketAlert } from '../parts/TicketLoginNeeded';
import { type Answer, countSent, transformMessages } from './messageRows';
import { pickPhoto, type SelectedPhoto } from './pickPhoto';
import { sameCustomer } from '@/services/session/currentCustomer';
import {
  getProtocolMessages,
  type ProtocolId,
  type ProtocolMessage,
} from '@/services/tickets/protocolRecords';
import { protocolsServices } from '@/services/tickets/protocolsServices';
import { getProtocolStatusValue } from '@/services/tickets/protocolStatus';
import { useLoad } from '@/stores/useLoad';
import { clock } from '@/utils/clock';
import { useSubmit } from '@/stores/useSubmit';

const LOAD_FAILED = 'Não foi possível carregar as mensagens. Tente novamente mais tarde.';

/** The conversation is loaded once. Sent answers are appended locally, with the device's time. */
export function useTicketMessages(id: ProtocolId) {
  const alertFailure = useTicketAlert();
  const [messages, setMessages] = useState<ProtocolMessage[]>([]);
  const ticket = useLoad(() => protocolsServices.getProtocol(id), [id], {
    forCustomer: true,
    onSuccess(record) {
      const loaded = getProtocolMessages(record);
      if (loaded.length) setMessages(loaded);
    },
    onError(error) {
      if (!needsTicketLogin(error)) alertFailure(error, LOAD_FAILED);
    },
  });
  return {
    ...ticket,
    rows: useMemo(() => transformMessages(messages), [messages]),
    isClosed: getProtocolStatusValue(ticket.data) === 'CLOSED',
    /** Whether the back end has one such message more than the screen. Rejects if nobody can tell. */
    async hasArrived(answer: Answer) {
      if (!ticket.data) throw new Error('The earlier messages are not loaded');
      const current = getProtocolMessages(await protocolsServices.getProtocol(id));
      return countSent(current, answer) > countSent(messages, answer);
    },
    append: (sent: ProtocolMessage[]) => setMessages((former) => [...former, ...sent]),
  };
}

/** The answer being written. A failed send keeps its text and its photo. */
export function useAnswer(
  ticketId: ProtocolId,
  { append, hasArrived }: ReturnType<typeof useTicketMessages>,
) {
  const alertFailure = useTicketAlert();
  const [text, setText] = useState('');
  const [photo, setPhoto] = useState<SelectedPhoto>();
  const { sendOnce, forgetSent } = useRef(createSendOnce<Answer, boolean>()).current;
  const send = (answer: Answer) =>
    sendOnce(
      answer,
      () => protocolsServices.sendAnswer({ ticketId, ...answer }).then(() => true),
      async () => (await hasArrived(answer)) || undefined,
    );
  const hasText = text.trim() !== '';

  const { submit: handleSend, isSubmitting: isSending } = useSubmit(async () => {
    if (!hasText && !photo) return;
    const isSameCustomer = sameCustomer();
    try {
      if (photo) await send({ attachments: [{ name: photo.name, content: photo.base64 }] });
      if (hasText && isSameCustomer()) await send({ message: text, attachments: [] });
    } catch (error) {
      const what = error instanceof OutcomeUnknownError ? 'confirmar o envio da' : 'enviar a';
      if (isSameCustomer()) alertFailure(error, `Não foi possível ${what} mensagem.`);
      return;
    }
    const date = new Date(clock.now()).toISOString();
    const sent = forgetSent().map(({ message, attachments }) => ({
      agent: 'CLIENT',
      date,
      message,
      attachments: attachments.map(({ name, content }) => ({ name, localBase64: content })),
    }));
    append(sent);
    // Keep what was typed or picked while the send was running.
    setText((current) => (current.startsWith(text) ? current.slice(text.length) : current));
    setPhoto((current) => (current === photo ? undefined : current));
  });

  async function handleAttach(): Promise<void> {
    const picked = await pickPhoto();
    if (picked) setPhoto(picked);
  }

  const removePhoto = () => setPhoto(undefined);
  return { text, setText, photo, removePhoto, handleAttach, isSending, handleSend };
}

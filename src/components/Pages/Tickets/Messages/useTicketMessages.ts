import { useMemo, useRef, useState } from 'react';
import { createSendOnce, OutcomeUnknownError } from '../createSendOnce';
import { needsTicketLogin, useTicketAlert } from '../parts/TicketLoginNeeded';
import {
  type Answer,
  countSent,
  type SentAnswer,
  transformMessages,
  withSent,
} from './messageRows';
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

/**
 * The conversation is loaded once, or twice when that was too early after an answer. Sent answers are
 * shown at once, with the device's time, until the loaded conversation has them.
 */
export function useTicketMessages(id: ProtocolId) {
  const alertFailure = useTicketAlert();
  const [loaded, setLoaded] = useState<ProtocolMessage[]>([]);
  const [sent, setSent] = useState<SentAnswer[]>([]);
  const messages = useMemo(() => withSent(loaded, sent), [loaded, sent]);
  const ticket = useLoad(() => protocolsServices.getProtocol(id), [id], {
    forCustomer: true,
    onSuccess(record) {
      const received = getProtocolMessages(record);
      if (received.length) setLoaded(received);
    },
    onError(error) {
      if (!needsTicketLogin(error)) alertFailure(error, LOAD_FAILED);
    },
  });
  return {
    ...ticket,
    rows: useMemo(() => transformMessages(messages), [messages]),
    isClosed: getProtocolStatusValue(ticket.data) === 'CLOSED',
    /** How many such messages there are, or undefined while the conversation is not loaded. */
    count: (answer: Answer) => ticket.data && countSent(messages, answer),
    /** Whether the back end has more such messages than before. Rejects if nobody can tell. */
    async hasArrived(answer: Answer, before?: number) {
      if (before === undefined) throw new Error('The earlier messages are not loaded');
      const current = getProtocolMessages(await protocolsServices.getProtocol(id));
      return countSent(current, answer) > before;
    },
    append: (answers: SentAnswer[]) => setSent((former) => [...former, ...answers]),
  };
}

/** The answer being written. A failed send keeps its text and its photo. */
export function useAnswer(
  ticketId: ProtocolId,
  { append, count, hasArrived }: ReturnType<typeof useTicketMessages>,
) {
  const alertFailure = useTicketAlert();
  const [text, setText] = useState('');
  const [photo, setPhoto] = useState<SelectedPhoto>();
  const { sendOnce, forgetSent } =
    useRef(createSendOnce<Answer, boolean, number | undefined>()).current;
  const send = (answer: Answer) =>
    sendOnce(
      answer,
      count(answer),
      () => protocolsServices.sendAnswer({ ticketId, ...answer }).then(() => true),
      async (before) => (await hasArrived(answer, before)) || undefined,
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
    const sent = forgetSent().map(({ content: { message, attachments }, before = 0 }) => {
      const files = attachments.map(({ name, content }) => ({ name, localBase64: content }));
      return { message: { agent: 'CLIENT', date, message, attachments: files }, before };
    });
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

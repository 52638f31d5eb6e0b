/*
 * Holds the state of one conversation and ties it to the chat connection. One effect listens for
 * messages and the kick-out, another announces the customer, and send passes on the typed text.
 * Each creates its own ChatConnection, so they rely on the instances sharing one socket.
 */
import { useCallback, useEffect, useState } from 'react';
import { handleRequestError } from '@/components/Shared/messages';
import { ChatConnection, ENTERED_CHAT_KEY } from '@/services/chat/ChatConnection';
import { customerStore } from '@/services/session/customerStore';
import { currentTime } from '@/stores/chat/chatMessages';
import { clock } from '@/utils/clock';
import { useSubmit } from '@/stores/useSubmit';

export interface UserInfo {
  name: string;
  email: string;
}

export interface PortalMessage {
  text: string;
  time: string;
  isCustomer?: boolean;
  name?: string;
}

const GREETING_DELAY_MS = 1000;

/**
 * Hour 11 still gives "Bom dia", 12 gives "Boa tarde" and 18 gives "Boa noite"; the hours after
 * midnight count as morning.
 */
function greeting(): string {
  const hour = new Date(clock.now()).getHours();
  const salutation = hour < 12 ? 'Bom dia' : hour < 18 ? 'Boa tarde' : 'Boa noite';
  return `${salutation}! Como podemos ajudá-lo(a)?`;
}

export function usePortalChat({ name, email }: UserInfo) {
  const [messages, setMessages] = useState<PortalMessage[]>([]);
  const [input, setInput] = useState('');
  // Starts as true while the connection is still being made; only a kick-out changes it, and
  // nothing here sets it back.
  const [opened, setOpened] = useState(true);
  // The empty dependency list keeps this function the same across renders, so the effect that
  // depends on it does not register its listeners again.
  const append = useCallback((message: Omit<PortalMessage, 'time'>) => {
    const time = currentTime();
    setMessages((earlier) => [...earlier, { ...message, time }]);
  }, []);

  // Leaving undoes nothing on the connection: it stays open, in the background too.
  useEffect(() => {
    const connection = new ChatConnection();
    async function enter() {
      await customerStore.set(ENTERED_CHAT_KEY, 'true');
      // A start forgets the listeners, so it comes first.
      await connection.startIfNotConnected();
      connection.onMessage((frame) =>
        append({ text: frame.message, name: String(frame.name || frame.login || '') }),
      );
      connection.onKickout(() => {
        setOpened(false);
        append({ text: 'O chat foi encerrado!' });
      });
    }
    enter().catch(() => handleRequestError());
    return clock.after(GREETING_DELAY_MS, () => append({ text: greeting() }));
  }, [append]);

  // Kept apart from the effect above so that a changed name or e-mail is announced without a
  // second greeting.
  useEffect(() => {
    const connection = new ChatConnection();
    connection
      .startIfNotConnected()
      .then(() => connection.setCustomer(name, email))
      .catch(() => handleRequestError());
  }, [name, email]);

  const { submit: send } = useSubmit(async () => {
    const text = input.trim();
    if (!text) return;
    try {
      await new ChatConnection().sendMessage(text);
    } catch {
      return handleRequestError();
    }
    // Runs only after the sending succeeded: a failed message is not shown, and its text stays in
    // the field for another try.
    append({ text, name, isCustomer: true });
    setInput('');
  });

  return { messages, input, setInput, opened, send };
}

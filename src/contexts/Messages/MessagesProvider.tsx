import { type ReactNode, useEffect } from 'react';
import { useLogin, useLoginSession } from '../Login/loginSession';
import {
  changeMessage,
  deleteMessages,
  getMessages,
  type InboxMessage,
} from '@/services/notifications/messages';
import { readAgain, watchWrites } from '@/services/http/lateReads';
import { sameCustomer } from '@/services/session/currentCustomer';
import { createCustomerStore } from '@/stores/createCustomerStore';

interface MessagesState {
  messages: InboxMessage[];
  isLoading: boolean;
  hasLoaded: boolean;
  /** Whether the last reload failed. */
  hasFailed: boolean;
}

/** The customer's in-app messages. The unread count is `useMessages(totalUnreadMessages)`. */
export const useMessages = createCustomerStore<MessagesState>({
  messages: [],
  isLoading: false,
  hasLoaded: false,
  hasFailed: false,
});

const { getState, setState } = useMessages;

export const totalUnreadMessages = ({ messages }: MessagesState) =>
  messages.filter(({ read }) => !read).length;

const userOf = ({ userData } = useLoginSession.getState()) => (userData && userData.email) || '';

let cancelReread: (() => void) | undefined;

/** Keeps the list when the request fails. Never rejects. */
export async function refreshMessages(): Promise<void> {
  const user = userOf();
  if (!user) return;
  const isSameCustomer = sameCustomer();
  setState({ isLoading: true });
  const mayHaveMissedWrite = watchWrites();
  const messages = await getMessages(user).catch(() => undefined);
  if (!isSameCustomer()) return;
  cancelReread?.();
  const isEarly = mayHaveMissedWrite();
  if (isEarly) cancelReread = readAgain(() => getMessages(user), show);
  // An early response can lack the customer's own changes, which the list on screen has.
  if (messages && !(isEarly && getState().hasLoaded)) return show(messages);
  setState({ isLoading: false, hasFailed: !messages });
}

const show = (messages: InboxMessage[]) =>
  setState({ messages, isLoading: false, hasLoaded: true, hasFailed: false });

/** A failure is ignored: the next reload shows the back end's state again. */
function send(id: InboxMessage['id'], action: 'read' | 'delete'): void {
  if (userOf()) changeMessage(userOf(), id, action).catch(() => {});
}

export function readMessage(id: InboxMessage['id']): void {
  send(id, 'read');
  setState(({ messages }) => ({
    messages: messages.map((each) => (each.id === id ? { ...each, read: true } : each)),
  }));
}

export function deleteMessage(id: InboxMessage['id']): void {
  send(id, 'delete');
  setState(({ messages }) => ({ messages: messages.filter((each) => each.id !== id) }));
}

/** Rejects when the request fails. */
export async function removeManyMessages(ids: InboxMessage['id'][]): Promise<void> {
  await deleteMessages(userOf(), ids);
  setState(({ messages }) => ({ messages: messages.filter(({ id }) => !ids.includes(id)) }));
}

export function MessagesProvider({ children }: { children: ReactNode }) {
  const user = useLogin(userOf);
  useEffect(() => void refreshMessages(), [user]);
  return children;
}

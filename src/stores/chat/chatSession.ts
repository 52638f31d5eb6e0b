import { type ChatSession, useChatSessionStore } from '../useChatSessionStore';
import { type ChatMessage, currentTime } from './chatMessages';
import type { ChatAttachment } from '@/services/chat/chatEvents';

export const getChatSession = () => useChatSessionStore.getState();
export const updateChatSession = (change: Partial<ChatSession>) =>
  useChatSessionStore.setState(change);

/** Returns a test of whether the conversation that is current now has not been reset since. */
export function sameConversation(): () => boolean {
  const { sessionEpoch } = getChatSession();
  return () => getChatSession().sessionEpoch === sessionEpoch;
}

const BOT_ROW_DELAY_MS = 140;
const BOT_BUTTONS_DELAY_MS = 80;

/** Never reset, so that no id is used twice. */
let messageCounter = 0;
const nextMessageId = () => `m${++messageCounter}`;

/** Earlier rows keep their identity, so that they do not render again. */
function appendMessages(...rows: Omit<ChatMessage, 'id'>[]): void {
  const added = rows.map((row) => ({ id: nextMessageId(), ...row }));
  updateChatSession({ messages: [...getChatSession().messages, ...added] });
}

export function addAgentMessage(
  content: string,
  attachments?: ChatAttachment[],
  htmlContent?: string,
): void {
  appendMessages({ type: 'agent', content, htmlContent, attachments, time: currentTime() });
}

/** Each text is shown once per conversation, unless `force` is set. */
export function addSystemMessage(content: string, force = false): void {
  const isShown = (row: ChatMessage) => row.type === 'system' && row.content === content;
  if (force || !getChatSession().messages.some(isShown)) {
    appendMessages({ type: 'system', content });
  }
}

export function appendUserMessage(content: string, attachments?: ChatAttachment[]): void {
  appendMessages({ type: 'user', content, attachments, time: currentTime() });
}

/** Marks the latest unanswered options row and appends the customer's choice. */
export function selectOption(selectedOption: string): void {
  const { messages } = getChatSession();
  const open = messages.filter((row) => row.type === 'options' && !row.selectedOption).at(-1);
  updateChatSession({
    messages: messages.map((row) => (row === open ? { ...row, selectedOption } : row)),
  });
  appendUserMessage(selectedOption);
}

/** Removes the customer's last choice and offers its buttons again. */
export function undoLastOptionSelection(): void {
  const { messages } = getChatSession();
  const kept = messages.at(-1)?.type === 'user' ? messages.slice(0, -1) : messages;
  const answered = kept.filter((row) => row.selectedOption).at(-1);
  updateChatSession({
    messages: kept.map((row) => (row === answered ? { ...row, selectedOption: undefined } : row)),
  });
}

export function applyChathubBotResponse(
  messages: { plain: string; html: string }[],
  buttons: string[],
): void {
  appendMessages(
    ...messages.map(({ plain, html }, at) => ({
      type: 'agent' as const,
      content: plain,
      htmlContent: html,
      time: currentTime(),
      animationDelay: at * BOT_ROW_DELAY_MS,
    })),
  );
  if (!buttons.length) return;
  const animationDelay = messages.length * BOT_ROW_DELAY_MS + BOT_BUTTONS_DELAY_MS;
  appendMessages({ type: 'options', content: '', options: buttons, animationDelay });
}

export function markTalkedToAttendant(name = ''): void {
  const attendantName = name.trim() || getChatSession().attendantName;
  updateChatSession({ hasTalkedToAttendant: true, attendantName });
}

const ENDED = {
  isChatOnline: false,
  attendantTyping: false,
  unreadChatCount: 0,
  isExitModalVisible: false,
  isSurveyVisible: false,
};

export const startSurvey = () => updateChatSession({ ...ENDED, postChatStage: 'survey' });

export const finishWithThanks = () =>
  updateChatSession({ ...ENDED, postChatStage: 'thanks', isSessionClosed: true });

export function markSessionClosed(): void {
  const postChatStage = getChatSession().postChatStage === 'thanks' ? 'thanks' : 'closed';
  updateChatSession({ ...ENDED, postChatStage, isSessionClosed: true });
}

export const preserveHistoryOnRefocus = () => updateChatSession({ keepHistoryOnRefocus: true });

export const isChatSessionClosed = () => getChatSession().isSessionClosed;

export const getChatUnreadCount = () => getChatSession().unreadChatCount;

export const hasEnded = (session = getChatSession()) =>
  session.isSessionClosed || session.postChatStage !== 'none';

export const shouldOfferChatSurvey = () => getChatSession().hasTalkedToAttendant && !hasEnded();

const needsSocket = ({ interactionPhase }: ChatSession) =>
  !['selecting_option', 'chathub'].includes(interactionPhase);

/** Whether the input accepts text. */
export const isEditable = (session: ChatSession) =>
  !session.isSessionClosed && session.isChatOnline && needsSocket(session);

export const isConnectionLost = (session: ChatSession) =>
  !hasEnded(session) && !session.isChatOnline && needsSocket(session);

export function hasActiveChatAttendance(): boolean {
  const session = getChatSession();
  return !hasEnded() && (session.interactionPhase === 'chathub' || isEditable(session));
}

import { create } from 'zustand';
import { type ChatMessage, createInitialMessages } from './chat/chatMessages';
import type { ChathubState } from '@/services/chat/chathub';
import { onCustomerLeft } from '@/services/session/currentCustomer';
import { SESSION_EXPIRED_EVENT } from '@/services/session/sessionExpiryBus';
import { events } from '@/utils/events';

// The tab bar's badge puts this file in the first load. The operations are in chat/chatSession.ts.

export interface ChatSession {
  messages: ChatMessage[];
  interactionPhase:
    'selecting_option' | 'chathub' | 'capturing_name' | 'capturing_phone' | 'chatting';
  postChatStage: 'none' | 'survey' | 'thanks' | 'closed';
  /** The number of resets. Work that started in an earlier epoch drops its result. */
  sessionEpoch: number;
  isChatScreenFocused: boolean;
  /** Attendant messages that arrived while the chat screen was not focused. */
  unreadChatCount: number;
  isChatOnline: boolean;
  isSessionClosed: boolean;
  /** A closed conversation stays visible when the screen is focused again. */
  keepHistoryOnRefocus: boolean;
  customerName: string;
  invalidPhoneAttempts: number;
  attendantName: string;
  attendantTyping: boolean;
  hasTalkedToAttendant: boolean;
  /** The service has announced a ticket number. */
  hasProtocol: boolean;
  isExitModalVisible: boolean;
  isSurveyVisible: boolean;
  /** A bot request or the pre-sale start is running. */
  isLoading: boolean;
  botState?: ChathubState;
  inputText: string;
  selectedFile?: { name: string; base64: string; mimeType: string };
  /** The unsent message of a conversation that lost its connection, for the next one. */
  draft?: Pick<ChatSession, 'inputText' | 'selectedFile'>;
  /** The service was last told that the customer is typing. */
  isTypingSent: boolean;
}

const freshSession = (sessionEpoch: number, isChatScreenFocused: boolean): ChatSession => ({
  messages: createInitialMessages(),
  interactionPhase: 'selecting_option',
  postChatStage: 'none',
  sessionEpoch,
  isChatScreenFocused,
  unreadChatCount: 0,
  isChatOnline: false,
  isSessionClosed: false,
  keepHistoryOnRefocus: false,
  customerName: '',
  invalidPhoneAttempts: 0,
  attendantName: '',
  attendantTyping: false,
  hasTalkedToAttendant: false,
  hasProtocol: false,
  isExitModalVisible: false,
  isSurveyVisible: false,
  isLoading: false,
  inputText: '',
  isTypingSent: false,
});

/** The customer's one live-chat conversation. It outlives the chat screen. */
export const useChatSessionStore = create<ChatSession>(() => freshSession(0, false));

/** Does not touch the socket. */
export function resetChatSession(): void {
  const { sessionEpoch, isChatScreenFocused } = useChatSessionStore.getState();
  useChatSessionStore.setState(freshSession(sessionEpoch + 1, isChatScreenFocused), true);
}

onCustomerLeft(resetChatSession);
events.on(SESSION_EXPIRED_EVENT, resetChatSession);

import type { chatApi } from '@/services/chat/chatApi';
import type { chathub } from '@/services/chat/chathub';
import type { ChatWebSocketService } from '@/services/chat/ChatWebSocketService';
import type { Clock } from '@/utils/clock';

/** Everything outside the store that the conversation uses. Tests pass their own. */
export interface ChatPorts {
  client: ChatWebSocketService;
  api: typeof chatApi;
  bot: typeof chathub;
  clock: Clock;
  /** A fresh captcha token. */
  captchaToken(): Promise<string>;
  open: Record<'home' | 'newTicket' | 'customerService', () => void>;
}

/** The ports plus what the flows of one `createConversation` share. */
export interface ChatFlowContext extends ChatPorts {
  wait(ms: number): Promise<void>;
  /**
   * Whether the socket belongs to the current conversation. A logout resets the conversation and
   * leaves its socket open.
   */
  ownsSocket(): boolean;
}

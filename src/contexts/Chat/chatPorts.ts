import type { chathub } from '@/services/chat/chathub';
import type { ChatWebSocketService } from '@/services/chat/ChatWebSocketService';
import type { Clock } from '@/utils/clock';

/** Everything outside the store that the conversation uses. Tests pass their own. */
export interface ChatPorts {
  createClient(): ChatWebSocketService;
  bot: typeof chathub;
  clock: Clock;
  /** A fresh captcha token. */
  captchaToken(): Promise<string>;
  open: Record<'home' | 'newTicket' | 'customerService', () => void>;
}

/** The ports plus what the flows of one `createConversation` share. */
export interface ChatFlowContext extends ChatPorts {
  wait(ms: number): Promise<void>;
  getChatWs(): ChatWebSocketService;
  disconnectSharedChatWebSocket(): void;
}

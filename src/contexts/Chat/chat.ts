import { openCustomerServiceFromChat } from '../CustomerSupport/chatSupportNavigation';
import { openNewTicket } from './chatLinks';
import { createConversation } from './createConversation';
import { navigate } from '@/navigation/navigationRef';
import { captcha } from '@/platform/captcha';
import { chatApi } from '@/services/chat/chatApi';
import { chathub } from '@/services/chat/chathub';
import { ChatWebSocketService } from '@/services/chat/ChatWebSocketService';
import { customerStore } from '@/services/session/customerStore';
import { clock } from '@/utils/clock';

const CAPTCHA_TIMEOUT_MS = 15_000;

/** The app's one conversation, on the real socket, HTTP client and navigation. */
export const chat = createConversation({
  createClient: () =>
    new ChatWebSocketService({
      openSocket: (url) => new WebSocket(url),
      api: chatApi,
      storage: customerStore,
      clock,
    }),
  bot: chathub,
  clock,
  captchaToken: () => captcha.formToken(CAPTCHA_TIMEOUT_MS),
  open: {
    home: () => navigate('homepage', { screen: 'home' }),
    newTicket: openNewTicket,
    customerService: openCustomerServiceFromChat,
  },
});

import { botFlow } from './botFlow';
import type { ChatFlowContext, ChatPorts } from './chatPorts';
import { composer } from './composer';
import { endings } from './endings';
import { preSaleFlow } from './preSaleFlow';
import { restoreConnectionIfNeeded } from './reconnection';
import { sharedChatWebSocket } from './sharedChatWebSocket';
import {
  getChatSession,
  getChatUnreadCount,
  selectOption,
  updateChatSession,
} from '@/stores/chat/chatSession';
import { CHAT_TEXTS } from '@/stores/chat/chatTexts';
import { serialQueue } from '@/utils/serialQueue';

/**
 * The live chat's state machine. Its state is `useChatSessionStore`; its inputs are the socket's
 * events and the operations returned here, none of which rejects except where stated.
 */
export function createConversation(ports: ChatPorts) {
  const shared = sharedChatWebSocket(ports);
  const getChatWs = shared.getSharedChatWebSocket;
  const captchaQueue = serialQueue();
  const context: ChatFlowContext = {
    ...ports,
    captchaToken: () => captchaQueue(ports.captchaToken),
    wait: (ms) => new Promise((resolve) => void ports.clock.after(ms, resolve)),
    getChatWs,
    disconnectSharedChatWebSocket: shared.disconnectSharedChatWebSocket,
  };
  const bot = botFlow(context);
  const preSale = preSaleFlow(context);
  const ending = endings(context);

  return {
    ...shared,
    ...ending,
    ...composer(context, preSale),
    restoreConnectionIfNeeded: () => restoreConnectionIfNeeded(context),

    async handleOptionPress(label: string): Promise<void> {
      const { isLoading, interactionPhase } = getChatSession();
      if (isLoading) return;
      if (interactionPhase === 'chathub') return bot.handleChathubOptionPress(label);
      selectOption(label);
      if (label === CHAT_TEXTS.optionPreSale) await preSale.handlePreSaleOption();
      if (label === CHAT_TEXTS.optionAfterSale) await bot.handleAfterSaleOption();
    },

    /** Rejects when there is no address. */
    fetchAttachmentPresignedUrl: async (s3Key: string) =>
      getChatWs().getS3PresignedUrl(s3Key, await context.captchaToken()),

    handleFocus(): void {
      updateChatSession({ isChatScreenFocused: true });
      const session = getChatSession();
      if (session.postChatStage === 'closed' && !session.keepHistoryOnRefocus) {
        ending.handleNewAttendance();
      } else if (getChatUnreadCount() > 0) {
        updateChatSession({ unreadChatCount: 0 });
        if (getChatWs().isConnected()) getChatWs().sendReading();
      }
    },

    handleBlur: () => updateChatSession({ isChatScreenFocused: false }),
  };
}

import type { ChatFlowContext } from './chatPorts';
import type { SurveyAnswers } from '@/services/chat/ChatWebSocketService';
import {
  addSystemMessage,
  finishWithThanks,
  getChatSession,
  hasActiveChatAttendance,
  isChatSessionClosed,
  isConnectionLost,
  shouldOfferChatSurvey,
  startSurvey,
  updateChatSession,
} from '@/stores/chat/chatSession';
import { CHAT_TEXTS } from '@/stores/chat/chatTexts';
import { resetChatSession } from '@/stores/useChatSessionStore';

/** The customer's ways out of a conversation: the header, the exit confirmation and the survey. */
export function endings({ getChatWs, disconnectSharedChatWebSocket, open }: ChatFlowContext) {
  function reset(): void {
    resetChatSession();
    disconnectSharedChatWebSocket();
  }

  function handleNewAttendance(): void {
    const session = getChatSession();
    const { interactionPhase, inputText, selectedFile } = session;
    const isUnsent = interactionPhase === 'chatting' && isConnectionLost(session);
    reset();
    updateChatSession({ draft: isUnsent ? { inputText, selectedFile } : session.draft });
  }

  function resetAndGoHome(): void {
    reset();
    open.home();
  }

  function handleSurveySkip(): void {
    finishWithThanks();
    disconnectSharedChatWebSocket();
  }

  return {
    handleNewAttendance,
    handleSurveySkip,

    /** Answers given after the connection dropped are not sent. */
    handleSurveySubmit(answers: SurveyAnswers): void {
      if (getChatWs().isConnected()) getChatWs().sendSurvey(answers);
      handleSurveySkip();
    },

    handleMinimize: () => (isChatSessionClosed() ? resetAndGoHome() : open.home()),

    handleClose(): void {
      const { postChatStage, hasProtocol } = getChatSession();
      if (postChatStage === 'survey') handleSurveySkip();
      else if (hasActiveChatAttendance() && hasProtocol) {
        updateChatSession({ isExitModalVisible: true });
      } else resetAndGoHome();
    },

    handleLeave(): void {
      // The dialog can be pressed again while it fades out.
      if (!getChatSession().isExitModalVisible) return;
      if (getChatWs().isConnected()) getChatWs().sendClosing();
      if (!shouldOfferChatSurvey()) return resetAndGoHome();
      addSystemMessage(CHAT_TEXTS.sessionClosed);
      startSurvey();
    },
  };
}

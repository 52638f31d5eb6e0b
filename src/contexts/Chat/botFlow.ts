import type { ChatFlowContext } from './chatPorts';
import { normalizeChathubMessages } from './chatRichText';
import {
  type ChathubState,
  createInitialAfterSalePayload,
  shouldEndChathub,
  shouldOpenCustomerService,
  shouldOpenProtocol,
} from '@/services/chat/chathub';
import {
  addSystemMessage,
  applyChathubBotResponse,
  getChatSession,
  markSessionClosed,
  preserveHistoryOnRefocus,
  sameConversation,
  selectOption,
  undoLastOptionSelection,
  updateChatSession,
} from '@/stores/chat/chatSession';
import { CHAT_TEXTS } from '@/stores/chat/chatTexts';

/** The responding row stays this long even when the bot answers or fails at once. */
const MINIMUM_WAIT_MS = 2000;

interface BotStep {
  request(token: string): Promise<ChathubState>;
  onAnswer(answer: ChathubState): void;
  failureText: string;
}

/** The after-sale bot, which the customer answers only through its buttons. */
export function botFlow({ bot, getChatWs, captchaToken, wait, open }: ChatFlowContext) {
  async function ask({ request, onAnswer, failureText }: BotStep): Promise<void> {
    const isCurrent = sameConversation();
    updateChatSession({ isLoading: true });
    const [answer] = await Promise.all([
      captchaToken()
        .then((token) => (isCurrent() ? request(token) : undefined))
        .catch(() => undefined),
      wait(MINIMUM_WAIT_MS),
    ]);
    if (!isCurrent()) return;
    updateChatSession({ isLoading: false });
    if (!answer) {
      // The bot phase has no input field: without its buttons the customer could not try again.
      undoLastOptionSelection();
      return addSystemMessage(failureText);
    }
    updateChatSession({ interactionPhase: 'chathub', botState: answer });
    applyChathubBotResponse(normalizeChathubMessages(answer.message), answer.buttons);
    onAnswer(answer);
  }

  const handleAfterSaleOption = () =>
    ask({
      request: async (token) =>
        bot.postChathubInitial(
          createInitialAfterSalePayload(await getChatWs().ensureHashConnection(), token),
        ),
      onAnswer() {},
      failureText: CHAT_TEXTS.startFailed,
    });

  async function handleChathubOptionPress(label: string): Promise<void> {
    const previous = getChatSession().botState;
    if (!previous) return;
    selectOption(label);
    await ask({
      request: (token) => bot.postChathubSelection(previous, label, token),
      onAnswer(answer) {
        // The customer may have gone elsewhere while the bot was answering.
        const { isChatScreenFocused } = getChatSession();
        if (shouldOpenProtocol(previous, label)) {
          preserveHistoryOnRefocus();
          handleChathubEnded();
          if (isChatScreenFocused) open.newTicket();
        } else if (shouldOpenCustomerService(label)) {
          if (isChatScreenFocused) open.customerService();
        } else if (shouldEndChathub(answer)) handleChathubEnded();
      },
      failureText: CHAT_TEXTS.stepFailed,
    });
  }

  return { handleAfterSaleOption, handleChathubOptionPress };
}

function handleChathubEnded(): void {
  updateChatSession({ botState: undefined });
  markSessionClosed();
  addSystemMessage(CHAT_TEXTS.sessionClosed);
}

import type { ChatFlowContext } from './chatPorts';
import type { ClientIdentification } from '@/services/chat/chatApi';
import {
  addAgentMessage,
  addSystemMessage,
  getChatSession,
  isEditable,
  sameConversation,
  undoLastOptionSelection,
  updateChatSession,
} from '@/stores/chat/chatSession';
import { CHAT_TEXTS } from '@/stores/chat/chatTexts';
import { formatPhone } from '@/utils/formatters';
import { validateRegistrationPhone } from '@/utils/validators';

const MIN_NAME_LENGTH = 3;
/** From this attempt on, an invalid phone number is accepted. */
const ACCEPTED_PHONE_ATTEMPT = 2;

/** The way to the attendant queue: opening hours, socket, name, phone. */
export function preSaleFlow({ getChatWs, captchaToken }: ChatFlowContext) {
  /** Returns the text that says why the chat did not open, if there is a reason to show. */
  async function connect(isCurrent: () => boolean): Promise<string | undefined> {
    const client = getChatWs();
    const availability = await client.getChatAvailable('PRE_SALE_ONLINE');
    if (availability.blocked) return CHAT_TEXTS.chatUnavailable;
    if (availability.is_in_attending_time === false) {
      return availability.message_not_in_attending_time || CHAT_TEXTS.outOfHours;
    }
    if (!isCurrent()) return undefined;
    await client.resetSession();
    const token = await captchaToken();
    // A reset from here on closes the socket and rejects.
    if (isCurrent()) await client.connectAndHandshake(token);
    return undefined;
  }

  async function handlePreSaleOption(): Promise<void> {
    const isCurrent = sameConversation();
    updateChatSession({ isLoading: true });
    const refusal = await connect(isCurrent).catch(() => CHAT_TEXTS.startFailed);
    if (!isCurrent()) return;
    updateChatSession({ isLoading: false });
    if (refusal) {
      undoLastOptionSelection();
      return addSystemMessage(refusal);
    }
    updateChatSession({ isChatOnline: true, interactionPhase: 'capturing_name' });
    addAgentMessage(CHAT_TEXTS.captureName);
  }

  /** Calls `onAccepted` or shows `failureText`, unless the conversation has left this step. */
  async function identify(
    fields: ClientIdentification,
    failureText: string,
    onAccepted: () => void,
  ): Promise<void> {
    const isSame = sameConversation();
    const step = getChatSession().interactionPhase;
    // A lost connection or an end closes the field, so that no question could be answered.
    const isCurrent = () =>
      isSame() && isEditable(getChatSession()) && getChatSession().interactionPhase === step;
    try {
      const token = await captchaToken();
      await getChatWs().waitUntilConnected();
      if (!isCurrent()) return;
      await getChatWs().sendClientIdentification(fields, token);
      if (isCurrent()) onAccepted();
    } catch {
      if (isCurrent()) addAgentMessage(failureText);
    }
  }

  async function submitCustomerName(name: string): Promise<void> {
    if (name.length < MIN_NAME_LENGTH) return addAgentMessage(CHAT_TEXTS.invalidName);
    await identify({ name }, CHAT_TEXTS.invalidName, () => {
      updateChatSession({ customerName: name, interactionPhase: 'capturing_phone' });
      addAgentMessage(CHAT_TEXTS.capturePhone);
    });
  }

  async function submitCustomerPhone(text: string): Promise<void> {
    if (!validateRegistrationPhone(text)) {
      const attempt = getChatSession().invalidPhoneAttempts + 1;
      updateChatSession({ invalidPhoneAttempts: attempt });
      if (attempt < ACCEPTED_PHONE_ATTEMPT) return addAgentMessage(CHAT_TEXTS.invalidPhone);
    }
    await identify({ phone: formatPhone(text) }, CHAT_TEXTS.invalidPhone, () => {
      const { draft, customerName } = getChatSession();
      updateChatSession({ interactionPhase: 'chatting', ...draft, draft: undefined });
      addAgentMessage(CHAT_TEXTS.beforeAttendant(customerName));
    });
  }

  return { handlePreSaleOption, submitCustomerName, submitCustomerPhone };
}

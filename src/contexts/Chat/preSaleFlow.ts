import type { ChatFlowContext } from './chatPorts';
import {
  addAgentMessage,
  addSystemMessage,
  getChatSession,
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
export function preSaleFlow(context: ChatFlowContext) {
  const { client, api, captchaToken } = context;

  /** Returns the text that says why the chat did not open, if there is a reason to show. */
  async function connect(isCurrent: () => boolean): Promise<string | undefined> {
    const availability = await api.getChatAvailable('PRE_SALE_ONLINE');
    if (availability.blocked) return CHAT_TEXTS.chatUnavailable;
    if (availability.is_in_attending_time === false) {
      return availability.message_not_in_attending_time || CHAT_TEXTS.outOfHours;
    }
    if (!isCurrent()) return undefined;
    await client.resetSession();
    const token = await captchaToken();
    if (!isCurrent()) return undefined;
    context.ownsSocket = isCurrent;
    await client.connectAndHandshake(token);
    // After a reset, close the socket unless a newer conversation has taken the client over.
    if (!context.ownsSocket()) client.disconnect();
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
    fields: { name: string } | { phone: string },
    failureText: string,
    onAccepted: () => void,
  ): Promise<void> {
    const isSame = sameConversation();
    const step = getChatSession().interactionPhase;
    const isCurrent = () => isSame() && getChatSession().interactionPhase === step;
    try {
      const token = await captchaToken();
      await client.waitUntilConnected();
      await client.waitForClientValidated();
      if (!isCurrent()) return;
      await api.sendClientIdentification(fields, client.hashConnection, token);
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
      updateChatSession({ interactionPhase: 'chatting' });
      addAgentMessage(CHAT_TEXTS.beforeAttendant(getChatSession().customerName));
    });
  }

  return { handlePreSaleOption, submitCustomerName, submitCustomerPhone };
}

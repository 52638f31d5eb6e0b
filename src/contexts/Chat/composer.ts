import type { ChatFlowContext } from './chatPorts';
import type { preSaleFlow } from './preSaleFlow';
import {
  addSystemMessage,
  appendUserMessage,
  getChatSession,
  isEditable,
  updateChatSession,
} from '@/stores/chat/chatSession';
import { CHAT_TEXTS } from '@/stores/chat/chatTexts';
import { formatPhone } from '@/utils/formatters';

const TYPING_OFF_MS = 3000;

/** The input field: its text, the typing frames and sending. */
export function composer(
  { getChatWs, clock }: ChatFlowContext,
  preSale: ReturnType<typeof preSaleFlow>,
) {
  let cancelTypingOff = () => {};

  // A reset clears the flag, so the timer of an earlier conversation sends nothing.
  function reportTyping(isTyping: boolean): void {
    cancelTypingOff();
    if (isTyping) cancelTypingOff = clock.after(TYPING_OFF_MS, () => reportTyping(false));
    if (getChatSession().isTypingSent === isTyping) return;
    updateChatSession({ isTypingSent: isTyping });
    getChatWs().sendTyping(isTyping);
  }

  function handleInputChange(text: string): void {
    const session = getChatSession();
    if (!isEditable(session)) return;
    const phase = session.interactionPhase;
    updateChatSession({ inputText: phase === 'capturing_phone' ? formatPhone(text) : text });
    if (phase === 'chatting') reportTyping(text !== '');
  }

  function sendToAttendant(): void {
    const { inputText, selectedFile, messages } = getChatSession();
    const client = getChatWs();
    // The socket can be closed before its close is reported. The text stays in the field.
    if (!client.isConnected()) {
      const text = CHAT_TEXTS.connectionError;
      return addSystemMessage(text, messages.at(-1)?.content !== text);
    }
    const text = inputText.trim();
    if (selectedFile) {
      const { name, mimeType, base64 } = selectedFile;
      client.sendMessage(text, [{ name, type: mimeType, base64_content: base64 }]);
      appendUserMessage('', [{ name, mimeType, localBase64: base64 }]);
    } else client.sendMessage(text);
    if (text) appendUserMessage(inputText);
    updateChatSession({ inputText: '', selectedFile: undefined });
    reportTyping(false);
  }

  async function handleSend(): Promise<void> {
    const session = getChatSession();
    const text = session.inputText.trim();
    if (!isEditable(session) || (!text && !session.selectedFile)) return;
    if (session.interactionPhase === 'chatting') return sendToAttendant();
    appendUserMessage(text);
    updateChatSession({ inputText: '' });
    if (session.interactionPhase === 'capturing_name') await preSale.submitCustomerName(text);
    else await preSale.submitCustomerPhone(text);
  }

  return { handleInputChange, handleSend };
}

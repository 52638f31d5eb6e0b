import type { ChatFlowContext } from './chatPorts';
import {
  addSystemMessage,
  getChatSession,
  hasEnded,
  sameConversation,
  updateChatSession,
} from '@/stores/chat/chatSession';
import { CHAT_TEXTS } from '@/stores/chat/chatTexts';

/** The pause before each attempt. */
const PAUSES_MS = [0, 1000, 2000, 4000];

/**
 * Reconnects a socket that is no longer open although its close has not been reported. After a
 * reported close the conversation stays offline until the customer starts a new one.
 */
export async function restoreConnectionIfNeeded(context: ChatFlowContext): Promise<void> {
  const { getChatWs, captchaToken, wait } = context;
  if (!getChatSession().isChatOnline) return;
  const client = getChatWs();
  const isSame = sameConversation();
  const isCurrent = () => isSame() && !hasEnded();
  // A close or a refusal by the service drops the hash. Connecting then would open another chat.
  const isNeeded = () => isCurrent() && client.hashConnection !== '' && !client.isConnected();

  for (const pause of PAUSES_MS) {
    if (pause && isNeeded()) await wait(pause);
    if (!isNeeded()) return;
    await captchaToken()
      .then((token) => (isNeeded() ? client.reconnectActiveSession(token) : undefined))
      .catch(() => {});
    // The close of a failed attempt has taken the conversation offline.
    if (isCurrent() && client.isConnected()) return updateChatSession({ isChatOnline: true });
  }
  if (isNeeded()) addSystemMessage(CHAT_TEXTS.reconnectFailed);
}

import type { ChatPorts } from './chatPorts';
import { globalListeners } from './globalListeners';
import { listenToSocket } from './socketListeners';
import type { ChatWebSocketService } from '@/services/chat/ChatWebSocketService';
import { useChatSessionStore } from '@/stores/useChatSessionStore';

/** The conversation's one socket client, created with its listeners on first use. */
export function sharedChatWebSocket({ createClient, clock }: ChatPorts) {
  const listeners = globalListeners(clock);
  let shared: ChatWebSocketService | undefined;

  // A logout resets the store without disconnecting. The next conversation must neither hear the
  // old socket nor use its hash.
  useChatSessionStore.subscribe((session, previous) => {
    if (session.sessionEpoch !== previous.sessionEpoch) shared?.abandonSession();
  });

  function getSharedChatWebSocket(): ChatWebSocketService {
    if (shared) return shared;
    const client = (shared = createClient());
    const subscribe = client.onAction.bind(client);
    listeners.ensureChatTypingListener(subscribe, () => client.hashConnection);
    listeners.ensureChatIncomingMessageListener(subscribe, () => client.sendReading());
    listenToSocket(client);
    return client;
  }

  function destroySharedChatWebSocket(): void {
    if (!shared) return;
    shared.destroy();
    shared = undefined;
    listeners.resetChatTypingListener();
    listeners.resetChatIncomingMessageListener();
  }

  return {
    getSharedChatWebSocket,
    disconnectSharedChatWebSocket: () => shared?.disconnect(),
    destroySharedChatWebSocket,
  };
}

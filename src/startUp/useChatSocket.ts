import { useEffect } from 'react';
import { appState } from '@/platform/appState';
import { customerStore } from '@/services/session/customerStore';
import { printError } from '@/utils/printError';

async function followAppState(state: string): Promise<void> {
  // Loaded here, because the first load doesn't need it.
  const { ChatConnection, ENTERED_CHAT_KEY } = await import('@/services/chat/ChatConnection');
  if (await customerStore.get(ENTERED_CHAT_KEY)) return;
  const connection = new ChatConnection();
  if (state === 'active') await connection.start();
  else connection.closeIfConnected();
}

/** Closes the chat socket in the background and reopens it, unless the chat screen manages it. */
export function useChatSocket(): void {
  useEffect(
    () =>
      appState.onChange((state) =>
        followAppState(state).catch((error) => printError('Portal chat socket:', error)),
      ),
    [],
  );
}

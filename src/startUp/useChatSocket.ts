import { useEffect } from 'react';
import { appState } from '@/platform/appState';
import { ChatConnection, ENTERED_CHAT_KEY } from '@/services/chat/ChatConnection';
import { customerStore } from '@/services/session/customerStore';

/** Closes the chat socket in the background and reopens it, unless the chat screen manages it. */
export function useChatSocket(): void {
  useEffect(() => {
    const connection = new ChatConnection();
    return appState.onChange(async (state) => {
      if (await customerStore.get(ENTERED_CHAT_KEY)) return;
      if (state === 'active') await connection.start();
      else connection.closeIfConnected();
    });
  }, []);
}

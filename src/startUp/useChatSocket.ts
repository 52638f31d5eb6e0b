import { useEffect } from 'react';
import { appState } from '@/platform/appState';
import { keyValueStore } from '@/platform/keyValueStore';
import { ChatConnection } from '@/services/chat/ChatConnection';

/** Closes the chat socket in the background and reopens it, unless the chat screen manages it. */
export function useChatSocket(): void {
  useEffect(() => {
    const connection = new ChatConnection();
    return appState.onChange(async (state) => {
      if (await keyValueStore.get('@customerHasEnteredChat')) return;
      if (state === 'active') await connection.start();
      else connection.closeIfConnected();
    });
  }, []);
}

import { useEffect } from 'react';
import { appState } from '@/platform/appState';
import { keyValueStore } from '@/platform/keyValueStore';
import { ChatConnection } from '@/services/chat/ChatConnection';

/** The chat socket sleeps with the app, unless the customer is in the chat: then that screen owns it. */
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

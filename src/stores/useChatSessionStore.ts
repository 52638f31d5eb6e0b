import { create } from 'zustand';
import { sessionCleanUp } from '@/services/session/sessionCleanUp';

/** A chat with the shop's attendants, as every part of the app may see it. */
const freshSession = {
  /** Messages of the attendant that came while the chat was not on the screen. */
  unreadChatCount: 0,
};

type ChatSessionStore = typeof freshSession & { resetChatSession(): void };

export const useChatSessionStore = create<ChatSessionStore>((set) => ({
  ...freshSession,
  resetChatSession: () => set(freshSession),
}));

sessionCleanUp.onSessionEnd(useChatSessionStore.getState().resetChatSession);

/*
 * Shows the attendant's typing state and messages in the chat session store. The caller passes in
 * a subscribe function, and two flags keep repeated ensure calls from adding a second listener of
 * the same kind. Typing events switch a shared flag that a timer also clears, and an accepted
 * message clears it at once.
 */
import {
  type ChatSocketEvent,
  parseAttendantPayload,
  resolveTypingAction,
} from '@/services/chat/chatEvents';
import {
  addAgentMessage,
  getChatSession,
  markTalkedToAttendant,
  updateChatSession,
} from '@/stores/chat/chatSession';
import type { Clock } from '@/utils/clock';

type Subscribe = (listener: (event: ChatSocketEvent) => void) => unknown;

const TYPING_SHOWN_MS = 5000;

/** The listeners for the attendant's typing and messages. Each subscribes once until it is reset. */
export function globalListeners(clock: Clock) {
  const isAttached = { typing: false, messages: false };
  let cancelTypingTimer = () => {};

  function showAttendantTyping(): void {
    // Each typing event restarts the countdown: with events at 0 s and 3 s, the indicator goes out
    // at 8 s, not at 5 s.
    cancelTypingTimer();
    updateChatSession({ attendantTyping: true });
    cancelTypingTimer = clock.after(TYPING_SHOWN_MS, hideAttendantTyping);
  }

  function hideAttendantTyping(): void {
    cancelTypingTimer();
    updateChatSession({ attendantTyping: false });
  }

  function receiveMessage(event: ChatSocketEvent, markAsRead: () => void): void {
    const { isChatOnline, isSessionClosed, isChatScreenFocused, unreadChatCount } =
      getChatSession();
    const { content, attachments, htmlContent } = parseAttendantPayload(event);
    // HTML alone does not count as a message, since only text or an attachment passes this check.
    if (!isChatOnline || isSessionClosed || (!content && !attachments.length)) return;
    hideAttendantTyping();
    markTalkedToAttendant();
    addAgentMessage(content, attachments, htmlContent);
    if (isChatScreenFocused) markAsRead();
    else updateChatSession({ unreadChatCount: unreadChatCount + 1 });
  }

  return {
    ensureChatTypingListener(subscribe: Subscribe, getOwnHash: () => string): void {
      if (isAttached.typing) return;
      isAttached.typing = true;
      subscribe((event) => {
        // The hash is read anew for each event, because the socket's hash can change after the
        // subscription.
        const action = resolveTypingAction(event, getOwnHash());
        if (action === 'TYPING') showAttendantTyping();
        if (action === 'TYPING_OFF') hideAttendantTyping();
      });
    },

    resetChatTypingListener(): void {
      // Clears only the flag and leaves the old subscription in place, so the old socket must be
      // destroyed first or events would be handled twice.
      isAttached.typing = false;
      hideAttendantTyping();
    },

    ensureChatIncomingMessageListener(subscribe: Subscribe, markAsRead: () => void): void {
      if (isAttached.messages) return;
      isAttached.messages = true;
      subscribe((event) => {
        if (event.action === 'RECEIVE_ATTENDANT_MESSAGE') receiveMessage(event, markAsRead);
      });
    },

    resetChatIncomingMessageListener(): void {
      isAttached.messages = false;
    },
  };
}

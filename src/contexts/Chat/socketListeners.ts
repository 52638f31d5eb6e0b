/*
 * Turns socket events into system texts, agent messages and session state. Each event passes a
 * check of the interaction phase, then a switch handles those that change the conversation, and
 * whatever falls through may still yield a plain notice. Ending events either close the session
 * and the socket or start the survey. Socket errors and closes are reported only while the
 * conversation is online and has not ended.
 */
import { type ChatSocketEvent, parseAttendantPayload } from '@/services/chat/chatEvents';
import type { ChatWebSocketService } from '@/services/chat/ChatWebSocketService';
import {
  addAgentMessage,
  addSystemMessage,
  getChatSession,
  hasEnded,
  markSessionClosed,
  markTalkedToAttendant,
  shouldOfferChatSurvey,
  startSurvey,
  updateChatSession,
} from '@/stores/chat/chatSession';
import { CHAT_TEXTS } from '@/stores/chat/chatTexts';

/** Applies the service's other events to the store, whether or not the chat screen is shown. */
export function listenToSocket(client: ChatWebSocketService): void {
  function close(text: string): void {
    markSessionClosed();
    addSystemMessage(text);
    client.disconnect();
  }

  function handleAction(event: ChatSocketEvent): void {
    switch (event.action) {
      // These events need no text here. Attendant messages are added by the listener in
      // globalListeners, so handling them here too would show them twice.
      case 'CLIENT_IN_AVAILABLE_CHAT':
      case 'CLIENT_IN_ATTENDING_TIME':
      case 'CLIENT_VALIDATED':
      case 'RECEIVE_CLIENT_MESSAGE':
      case 'RECEIVE_ATTENDANT_MESSAGE':
        return;
      case 'CLIENT_DISTRIBUTED': {
        const { content, attachments, htmlContent } = parseAttendantPayload(event);
        // The greeting may sit in the parsed content, in the nested data or at the top level, and
        // the first non-empty one wins. An event with neither text nor attachments leaves the
        // session untouched.
        const text = content || event.data?.message || event.message || '';
        if (!text && !attachments.length) return;
        markTalkedToAttendant(attendantNameOf(event));
        return addAgentMessage(text, attachments, htmlContent);
      }
      case 'CLIENT_WAS_PULLED_SUCCESSFULLY':
        markTalkedToAttendant(attendantNameOf(event));
        return addSystemMessage('Um atendente assumiu sua conversa.');
      case 'ATTENDANT_CLOSING':
      case 'CLIENT_CLOSING':
        // Keeps a further closing event from repeating the closing text or restarting the survey.
        if (hasEnded()) return;
        if (!shouldOfferChatSurvey()) return close(CHAT_TEXTS.sessionClosed);
        // The socket stays open for the survey's frame.
        addSystemMessage(CHAT_TEXTS.sessionClosed);
        return startSurvey();
      case 'CHAT_DOES_NOT_EXIST':
      case 'CHAT_ALREADY_CLOSED':
        return close('Esta conversa não está mais disponível.');
      case 'NOT_AUTHORIZED_DUE_TO_INVALID_RECAPTCHA':
      case 'NOT_AUTHORIZED_DUE_TO_INVALID_TOKEN':
        addSystemMessage(CHAT_TEXTS.notValidated);
        // Goes offline before disconnecting, so that the close handler finds the chat offline and
        // adds no connection error below this text.
        updateChatSession({ isChatOnline: false, attendantTyping: false });
        return client.disconnect();
    }
    const notice = noticeOf(event);
    if (!notice) return;
    addSystemMessage(notice);
    // Reached only when there was a notice, so a protocol event with neither message nor number
    // does not set the flag.
    if (event.action === 'CLIENT_PROTOCOL_NUMBER') updateChatSession({ hasProtocol: true });
  }

  client.onAction((event) => {
    // During the handshake a refusal fails the start, which has its own text. The bot uses no socket:
    // its events are late ones of a start that failed.
    const { interactionPhase } = getChatSession();
    if (!['selecting_option', 'chathub'].includes(interactionPhase)) handleAction(event);
  });
  function reportError(): void {
    if (getChatSession().isChatOnline && !hasEnded()) addSystemMessage(CHAT_TEXTS.connectionError);
  }
  client.onError(reportError);
  client.onClose(() => {
    // Must run before the flag is cleared, because it stays silent once the chat is offline.
    reportError();
    updateChatSession({ isChatOnline: false });
  });
}

const attendantNameOf = ({ data, attendant_name, attendantName }: ChatSocketEvent) =>
  data?.attendant_name ?? data?.attendantName ?? attendant_name ?? attendantName;

/** The system text of an event. Undefined when the event has none or lacks its fields. */
function noticeOf(event: ChatSocketEvent): string | undefined {
  const { message, position, protocol } = event;
  switch (event.action) {
    case 'CLIENT_NOT_IN_AVAILABLE_CHAT':
      return 'Chat indisponível no momento. Tente novamente mais tarde.';
    case 'CLIENT_QUEUE_POSITION':
      // The service's own wording takes precedence. Without it, position 3 gives "Você está na
      // posição 3 da fila", and a missing position gives no notice.
      return message || (position && `Você está na posição ${position} da fila`);
    case 'CLIENT_PROTOCOL_NUMBER':
      return message || (protocol && `Protocolo: ${protocol}`);
    case 'CLIENT_NOT_IN_ATTENDING_TIME':
      return message || CHAT_TEXTS.outOfHours;
    case 'CLIENT_NOT_VALIDATED':
      return CHAT_TEXTS.notValidated;
    case 'SUBSCRIBER_OUT':
      return 'O atendente saiu da conversa.';
    case 'ATTENDANT_CHANGED':
      return event.data?.message || message || 'Você foi transferido para outro atendente.';
    default:
      // The error message decides whether an unlisted event is shown at all, and the translated
      // message only replaces its wording.
      return event.error_message && (event.i18n_message || event.error_message);
  }
}

/*
 * Draws the area under the conversation from the session store: the message input, the survey
 * prompt or the thanks, plus a button for a new conversation when the current one cannot go on.
 * Presses write to the store directly or go through `chat`, and a change of the selected values
 * renders the footer again. The survey dialog stands beside the bar rather than inside it, so it
 * stays mounted whatever the stage, and `isSurveyVisible` alone decides whether it shows.
 */
import { StyleSheet, View } from 'react-native';
import { ChatSurveyModal } from '../survey/ChatSurveyModal';
import { ChatButton } from './ChatButton';
import { InputFooter } from './InputFooter';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { chat } from '@/contexts/Chat/chat';
import { useCurrentCustomer } from '@/services/session/currentCustomer';
import { isConnectionLost, updateChatSession } from '@/stores/chat/chatSession';
import { CHAT_TEXTS } from '@/stores/chat/chatTexts';
import { useChatSessionStore } from '@/stores/useChatSessionStore';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * The handlers of `chat` are handed over as bare references, so they must work without `this`.
 */
export function ChatFooter({ onInputFocus }: { onInputFocus?(): void }) {
  const stage = useChatSessionStore((session) => session.postChatStage);
  const isBotTalking = useChatSessionStore((session) => session.interactionPhase === 'chathub');
  // Only a new conversation gets a new connection.
  const canRestart = useChatSessionStore(
    (session) => session.isSessionClosed || isConnectionLost(session),
  );
  const isSurveyVisible = useChatSessionStore((session) => session.isSurveyVisible);
  const customer = useCurrentCustomer();
  // Stage 'none' with phase 'chathub' gives false, and the bar with its border is left out. 'none'
  // with 'chatting' gives true, and 'survey' or 'thanks' give true whatever the phase.
  const hasBar = stage !== 'none' || !isBotTalking;
  return (
    <>
      {hasBar && (
        <View style={styles.bar}>
          {stage === 'none' && <InputFooter onFocus={onInputFocus} />}
          {stage === 'survey' && <SurveyPrompt />}
          {stage === 'thanks' && <ChatSurveyThanks />}
          {canRestart && (
            <ChatButton label={CHAT_TEXTS.newAttendance} onPress={chat.handleNewAttendance} />
          )}
        </View>
      )}
      <ChatSurveyModal
        // Unsent answers must not be shown to the next customer.
        key={customer}
        visible={isSurveyVisible}
        onSubmit={chat.handleSurveySubmit}
        onSkip={chat.handleSurveySkip}
        onClose={() => updateChatSession({ isSurveyVisible: false })}
      />
    </>
  );
}

/**
 * Opening the survey sets `isSurveyVisible` and does not touch `postChatStage`, so the prompt is
 * still there after the dialog is closed with the back key.
 */
const SurveyPrompt = () => (
  <>
    <ChatButton
      isFilled
      label={CHAT_TEXTS.surveyEvaluate}
      onPress={() => updateChatSession({ isSurveyVisible: true })}
    />
    <ChatButton label={CHAT_TEXTS.surveySkip} onPress={chat.handleSurveySkip} />
  </>
);

const ChatSurveyThanks = () => (
  <View style={styles.thanks}>
    <View style={styles.face}>
      <Icon set="feather" name="smile" size={28} color={colors.white} />
    </View>
    <Text size={fontSizes.fixed.subtitle} family={fonts.bold} color={colors.grayTitle}>
      {CHAT_TEXTS.surveyThanks}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    gap: 8,
    paddingHorizontal: 16,
    paddingTop: 10,
    paddingBottom: 10,
    borderTopWidth: 1,
    borderTopColor: colors.grayLightBorder,
    backgroundColor: colors.white,
  },
  thanks: { alignItems: 'center', gap: 8, paddingVertical: 8 },
  face: { padding: 10, borderRadius: 24, backgroundColor: colors.primaryColor },
});

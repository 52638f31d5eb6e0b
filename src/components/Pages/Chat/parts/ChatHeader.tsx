/*
 * Shows the chat's title bar with the minimise and close buttons, and hosts the dialog that
 * confirms leaving. The buttons just call `chat`; the dialog's visibility lives in the session
 * store, so it is opened from outside this component. Here the flag is only cleared, when the
 * customer chooses to stay, while leaving is handed to `chat.handleLeave`.
 */
import { StyleSheet, View } from 'react-native';
import { ChatExitModal } from './ChatExitModal';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { HeaderBar } from '@/components/Shop/Header/HeaderBar';
import { HeaderButton } from '@/components/Shop/Header/HeaderButton';
import { chat } from '@/contexts/Chat/chat';
import { updateChatSession } from '@/stores/chat/chatSession';
import { useChatSessionStore } from '@/stores/useChatSessionStore';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

export function ChatHeader() {
  const isExitModalVisible = useChatSessionStore((session) => session.isExitModalVisible);
  // Selecting the comparison instead of the stage avoids renders that change nothing here: from
  // 'none' to 'thanks' it stays false. From 'survey' to 'thanks' it goes from true to false, which
  // gives the close button a new key and so mounts a new one.
  const isSurveyOpen = useChatSessionStore((session) => session.postChatStage === 'survey');
  return (
    <HeaderBar>
      <Text
        accessibilityRole="header"
        aria-level={1}
        color={colors.white}
        size={fontSizes.subtitle}
      >
        <Text family={fonts.bold}>Chat Norv</Text> Store
      </Text>
      <View style={styles.buttons}>
        <HeaderButton label="Minimizar" onPress={chat.handleMinimize}>
          <Icon set="feather" name="minus" color={colors.white} />
        </HeaderButton>
        {/* The first press skips the survey. The key keeps a double tap from also leaving the chat. */}
        <HeaderButton key={`${isSurveyOpen}`} label="Fechar" onPress={chat.handleClose}>
          <Icon set="feather" name="x" color={colors.white} />
        </HeaderButton>
      </View>
      <ChatExitModal
        visible={isExitModalVisible}
        onStay={() => updateChatSession({ isExitModalVisible: false })}
        onLeave={chat.handleLeave}
      />
    </HeaderBar>
  );
}

const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    minHeight: 32,
    marginLeft: 'auto',
  },
});

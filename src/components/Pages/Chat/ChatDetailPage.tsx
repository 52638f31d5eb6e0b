import { useFocusEffect } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatFooter } from './parts/ChatFooter';
import { ChatHeader } from './parts/ChatHeader';
import { MessageList } from './parts/MessageList';
import { AboveKeyboard } from '@/components/Shared/AboveKeyboard';
import { chat } from '@/contexts/Chat/chat';
import { appState } from '@/platform/appState';
import { colors } from '@/theme/colors';

/** The live chat. It only renders `useChatSessionStore`; the conversation is in contexts/Chat. */
export function ChatDetailPage() {
  useFocusEffect(reportFocus);
  useEffect(() => {
    void chat.restoreConnectionIfNeeded();
    return appState.onChange((state) => state === 'active' && chat.restoreConnectionIfNeeded());
  }, []);

  return (
    <View style={styles.page}>
      <ChatHeader />
      <AboveKeyboard>
        <MessageList />
        <ChatFooter />
      </AboveKeyboard>
    </View>
  );
}

function reportFocus() {
  chat.handleFocus();
  return chat.handleBlur;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.backgroundHome } });

import { StyleSheet } from 'react-native';
import { ChatRow } from '../rows/ChatRow';
import { TypingRow } from '../rows/TypingRow';
import { ScrollToEnd } from '@/components/Shared/ScrollToEnd';
import { Text } from '@/components/Shared/Text';
import { useChatSessionStore } from '@/stores/useChatSessionStore';
import { colors } from '@/theme/colors';

export function MessageList() {
  // Each conversation reuses the ids of the opening rows, which must animate again.
  const epoch = useChatSessionStore((session) => session.sessionEpoch);
  const messages = useChatSessionStore((session) => session.messages);
  return (
    <ScrollToEnd key={epoch} aria-label="Conversa" contentContainerStyle={styles.content}>
      <Text size={12} color={colors.gray} style={styles.start}>
        Início da conversa
      </Text>
      {messages.map((row) => (
        <ChatRow key={row.id} row={row} />
      ))}
      <TypingRows />
    </ScrollToEnd>
  );
}

function TypingRows() {
  const attendantTyping = useChatSessionStore((session) => session.attendantTyping);
  const isLoading = useChatSessionStore((session) => session.isLoading);
  return (
    <>
      {attendantTyping && <TypingRow caption="Atendente digitando" />}
      {isLoading && <TypingRow caption="Norv está respondendo" />}
    </>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, gap: 10 },
  start: { textAlign: 'center' },
});

import { type Ref, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ChatRow } from '../rows/ChatRow';
import { TypingRow } from '../rows/TypingRow';
import { ScrollToEnd, type ScrollToEndHandle } from '@/components/Shared/ScrollToEnd';
import { Text } from '@/components/Shared/Text';
import { useChatSessionStore } from '@/stores/useChatSessionStore';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

export function MessageList({ ref }: { ref?: Ref<ScrollToEndHandle> }) {
  const { messages, sessionEpoch } = useBatchedMessages();
  return (
    // Each conversation reuses the ids of the opening rows, which must animate again.
    <ScrollToEnd
      key={sessionEpoch}
      ref={ref}
      aria-label="Conversa"
      contentContainerStyle={styles.content}
    >
      <Text size={fontSizes.fixed.caption} color={colors.gray} style={styles.start}>
        Início da conversa
      </Text>
      {messages.map((row) => (
        <ChatRow key={row.id} row={row} />
      ))}
      <TypingRows />
    </ScrollToEnd>
  );
}

/**
 * The store's own hook renders synchronously for every change. Some fifty frames in a burst would
 * then exceed React's limit of nested updates; state updates are batched into one render.
 */
function useBatchedMessages() {
  const [shown, setShown] = useState(useChatSessionStore.getState);
  useEffect(() => {
    const stop = useChatSessionStore.subscribe((session, previous) => {
      if (session.messages !== previous.messages) setShown(session);
    });
    // A row may have arrived between the first render and this effect.
    // eslint-disable-next-line react-hooks/set-state-in-effect
    setShown(useChatSessionStore.getState());
    return stop;
  }, []);
  return shown;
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

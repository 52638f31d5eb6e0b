/*
 * Shows a ticket's messages in a scrolling box, with a field below for the customer's answer. The
 * messages come from the ticket passed in, while the typed text is local state. Sending goes
 * through `useSubmit` to `useSendAnswer`, which deals with repeated tries. Success empties the
 * field; a failure is reported and leaves the text in place.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { formatDate } from '../../Tickets/formatDate';
import { cardStyles } from '../../Tickets/parts/cardParts';
import { useSendAnswer } from './useSendAnswer';
import { handleRequestError } from '@/components/Shared/messages';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { TextInput } from '@/components/Shared/TextInput';
import type { TicketResource } from '@/services/tickets/accountTickets';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { useSubmit } from '@/stores/useSubmit';
import { fontSizes } from '@/theme/sizes';

/** The ticket's thread and the answer field. A sent answer shows when the screen opens again. */
export function CardChat({ chat }: { chat: TicketResource }) {
  // A ticket may come without a message list. The empty list then leads to the "no messages" text,
  // where `map` on undefined would throw.
  const messages = chat.marketplaceGenericMessages ?? [];
  const [answer, setAnswer] = useState('');
  // The hook remembers sent answers in refs, so that memory lasts only while this card stays
  // mounted.
  const sendAnswer = useSendAnswer(chat);
  const { submit, isSubmitting } = useSubmit(async () => {
    try {
      // The field is emptied only after the send resolves. A rejected send skips that step, so the
      // customer can try again with the same text, which is what lets the hook recognise an answer
      // that had arrived after all.
      await sendAnswer(answer);
      setAnswer('');
    } catch {
      handleRequestError();
    }
  });

  // Messages from `CLIENT` get the customer's style and those from any other agent the staff
  // style. A message without an id is keyed by its position, so the fourth one gets `at-3`.
  // `nestedScrollEnabled` lets the thread scroll inside the page's own scroll view on Android.
  return (
    <View style={[cardStyles.card, styles.card]}>
      <Text color={colors.blackGray} size={fontSizes.fixed.text}>
        Retorno da equipe de atendimento - <Text family={fonts.bold}>Em até 24horas</Text>
      </Text>
      <View style={cardStyles.divider} />
      <ScrollView
        nestedScrollEnabled
        tabIndex={0}
        style={styles.thread}
        contentContainerStyle={styles.messages}
      >
        {messages.map(({ id, agent, date, message }, at) => (
          <View
            key={id ?? `at-${at}`}
            style={[styles.message, agent === 'CLIENT' ? styles.question : styles.answer]}
          >
            <Text color={colors.doveGray} style={styles.date}>
              {formatDate(date, ' - ')}
            </Text>
            <Text size={fontSizes.fixed.text} color={colors.grayTitle}>
              {message}
            </Text>
          </View>
        ))}
        {!messages.length && (
          <Text size={fontSizes.fixed.text} color={colors.blackGray}>
            Ainda não há mensagens.
          </Text>
        )}
      </ScrollView>
      <View style={cardStyles.row}>
        <TextInput
          aria-label="Resposta"
          placeholder="Digite aqui..."
          value={answer}
          onChangeText={setAnswer}
          style={styles.input}
        />
        <NorvButton
          variant="compact"
          aria-label="Enviar"
          height={37}
          isBusy={isSubmitting}
          onPress={submit}
          style={styles.send}
        >
          {isSubmitting ? null : 'Enviar'}
        </NorvButton>
      </View>
    </View>
  );
}

/**
 * The card's fixed height bounds the thread: `flex: 1` gives it what the heading and the answer
 * row leave, so a long thread scrolls inside the card and does not stretch the page. The margins
 * of 32 on opposite sides tell the two speakers apart.
 */
const styles = StyleSheet.create({
  card: { height: 420 },
  thread: { flex: 1, borderRadius: 6, backgroundColor: colors.lightGray },
  messages: { gap: 8, padding: 8 },
  message: { gap: 4, padding: 10, borderRadius: 6 },
  question: { marginLeft: 32, backgroundColor: '#edfcd9' },
  answer: { marginRight: 32, backgroundColor: colors.white },
  date: { fontSize: fontSizes.fixed.note, textAlign: 'right' },
  input: {
    flex: 1,
    paddingHorizontal: 10,
    paddingVertical: 0,
    borderWidth: 1,
    borderColor: colors.inputBorder,
    borderRadius: 6,
  },
  send: { width: 80 },
});

import { StyleSheet, View } from 'react-native';
import { AttachmentPreview } from '../attachments/AttachmentPreview';
import { useAttachmentPreview } from '../attachments/useAttachmentPreview';
import { cardStyles } from '../parts/cardParts';
import { needsTicketLogin, TicketLoginNeeded } from '../parts/TicketLoginNeeded';
import { MessageRow } from './parts/MessageRow';
import { useAnswer, useTicketMessages } from './useTicketMessages';
import { AboveKeyboard } from '@/components/Shared/AboveKeyboard';
import { Loader } from '@/components/Shared/Loader';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { MessageComposer } from '@/components/Shared/MessageComposer';
import { ScrollToEnd } from '@/components/Shared/ScrollToEnd';
import { Text } from '@/components/Shared/Text';
import type { ScreenProps } from '@/navigation/params';
import type { ProtocolId } from '@/services/tickets/protocolRecords';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

/** A ticket's messages. It has nothing to do with the live chat. */
export function Chat({ route }: ScreenProps<'ProtocolChat'>) {
  const { id } = route.params.protocol;
  return <Conversation key={id} id={id} />;
}

function Conversation({ id }: { id: ProtocolId }) {
  const conversation = useTicketMessages(id);
  const { data: ticket, rows, isClosed, isLoading, error, reload } = conversation;
  // An id from a browser address is text, whichever type the back end uses.
  const answer = useAnswer(ticket?.id ?? id, conversation);
  const { preview, ...opener } = useAttachmentPreview('Não foi possível carregar a imagem.');

  if (needsTicketLogin(error)) return <TicketLoginNeeded reload={reload} />;
  return (
    <View style={cardStyles.page}>
      <AboveKeyboard>
        <ScrollToEnd tabIndex={0} aria-label="Mensagens" contentContainerStyle={cardStyles.list}>
          {!isClosed && (
            <Text color={colors.doveGray} style={styles.notice}>
              Envie uma mensagem para iniciar o atendimento Responderemos em até 24 horas
            </Text>
          )}
          {isLoading && <Loader />}
          {Boolean(error) && (
            <LoadFailure text="As mensagens não foram carregadas." onRetry={reload} />
          )}
          {rows.map((row, at) => (
            <MessageRow key={at} {...row} opener={opener} />
          ))}
        </ScrollToEnd>
        <View style={styles.footer}>
          <MessageComposer
            text={answer.text}
            fileName={answer.photo?.name}
            editable={!isClosed}
            isSending={answer.isSending}
            onChangeText={answer.setText}
            onAttach={answer.handleAttach}
            onRemoveFile={answer.removePhoto}
            onSend={answer.handleSend}
          />
        </View>
      </AboveKeyboard>
      <AttachmentPreview {...preview} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    alignSelf: 'center',
    maxWidth: 300,
    fontSize: fontSizes.fixed.smallText,
    textAlign: 'center',
  },
  footer: {
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderTopColor: colors.grayLightBorder,
  },
});

import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AttachmentPreview } from '../attachments/AttachmentPreview';
import { useAttachmentPreview } from '../attachments/useAttachmentPreview';
import { cardStyles } from '../parts/cardParts';
import { needsTicketLogin, TicketLoginNeeded } from '../parts/TicketLoginNeeded';
import { AnswerFooter } from './parts/AnswerFooter';
import { MessageRow } from './parts/MessageRow';
import { useAnswer, useTicketMessages } from './useTicketMessages';
import { Loader } from '@/components/Shared/Loader';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { Text } from '@/components/Shared/Text';
import type { ScreenProps } from '@/navigation/params';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import type { ProtocolId } from '@/services/tickets/protocolRecords';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';
import { clock } from '@/utils/clock';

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
  const [page, inset] = useKeyboardInset();
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const scrollToEnd = (animated: boolean) => list.current?.scrollToEnd({ animated });

  if (needsTicketLogin(error)) return <TicketLoginNeeded reload={reload} />;
  return (
    <View ref={page} collapsable={false} style={[cardStyles.page, { paddingBottom: inset }]}>
      <ScrollView
        ref={list}
        tabIndex={0}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={() => scrollToEnd(false)}
        // The keyboard and a growing footer change the list's height.
        onLayout={() => scrollToEnd(true)}
        contentContainerStyle={cardStyles.list}
      >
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
      </ScrollView>
      <AnswerFooter answer={answer} isClosed={isClosed} />
      <AttachmentPreview {...preview} />
    </View>
  );
}

const MEASURE_DELAY_MS = 50;

/** How far the keyboard reaches into the view, which ends above the tab bar. */
function useKeyboardInset() {
  const view = useRef<ComponentRef<typeof View>>(null);
  const keyboardHeight = useKeyboardHeight(true);
  const { height: windowHeight } = useWindowDimensions();
  const [spaceBelow, setSpaceBelow] = useState(0);
  useEffect(() => {
    if (!keyboardHeight) return undefined;
    return clock.after(MEASURE_DELAY_MS, () =>
      view.current?.measureInWindow((_x, y, _width, height) =>
        setSpaceBelow(Math.max(0, windowHeight - y - height)),
      ),
    );
  }, [keyboardHeight, windowHeight]);
  return [view, Math.max(0, keyboardHeight - spaceBelow)] as const;
}

const styles = StyleSheet.create({
  notice: {
    alignSelf: 'center',
    maxWidth: 300,
    fontSize: fontSizes.fixed.smallText,
    textAlign: 'center',
  },
});

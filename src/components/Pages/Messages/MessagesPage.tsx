/*
 * Lists the customer's messages and lets them be opened, or ticked and deleted together.
 * MessagesPage waits for the session, refreshes on focus and mounts Messages. Messages combines
 * the list from useMessages with the ticks from useMessageSelection. Ticking is a mode: "Marcar
 * todas" starts it, check boxes then appear beside the rows, and the close button or a successful
 * deletion ends it.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { MessageItem } from './parts/MessageItem';
import { useMessageSelection } from './useMessageSelection';
import { CheckBox } from '@/components/Shared/CheckBox';
import { CloseButton } from '@/components/Shared/CloseButton';
import { Loader } from '@/components/Shared/Loader';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { NorvButton } from '@/components/Shared/NorvButton';
import { RefreshableScroll } from '@/components/Shared/RefreshableScroll';
import { Text } from '@/components/Shared/Text';
import { useLogin } from '@/contexts/Login/loginSession';
import { refreshMessages, useMessages } from '@/contexts/Messages/MessagesProvider';
import type { AppNavigation, ScreenProps } from '@/navigation/params';
import type { InboxMessage } from '@/services/notifications/messages';
import { useCurrentCustomer } from '@/services/session/currentCustomer';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { formatDateTime } from '@/utils/formatDateTime';

/**
 * The focus effect needs the callback from useCallback: with a new function on each render it
 * would run again after every render while the screen is focused.
 */
export function MessagesPage({ navigation }: ScreenProps<'Messages'>) {
  // While the session loads, Messages is not mounted, so no list or empty notice appears before
  // the customer is known.
  const isSessionLoading = useLogin((session) => session.isLoading);
  const customer = useCurrentCustomer();
  // MessagesProvider reloads when the login changes.
  useFocusEffect(useCallback(() => void refreshMessages(), []));
  // The key drops the selection when the customer changes.
  return isSessionLoading ? <Loader /> : <Messages key={customer} navigation={navigation} />;
}

/**
 * Reads the list from the shared messages state and keeps only the selection for itself, so a
 * refresh or a single deletion shows up here without being passed on.
 */
function Messages({ navigation }: { navigation: AppNavigation<'Messages'> }) {
  const { messages, isLoading, hasFailed } = useMessages();
  const selection = useMessageSelection(messages);
  const { selected, isSelecting, isDeleting } = selection;
  // Stays the same function between renders while navigation does, so that the memoized
  // MessageItem can skip rendering when its message is unchanged.
  const open = useCallback(
    (message: InboxMessage) => navigation.navigate('MessagesDetails', { message }),
    [navigation],
  );

  // The delete button needs at least one ticked message, while the close button shows throughout
  // selection mode, even with nothing ticked. The spinner covers both loading and deleting.
  return (
    <View style={styles.page}>
      <View style={[styles.bar, styles.titleBar]}>
        <Text
          accessibilityRole="header"
          size={fontSizes.fixed.heading}
          family={fonts.bold}
          color={colors.grayTitle}
        >
          Mensagens
        </Text>
        {selected.length > 0 && (
          <NorvButton
            variant="compact"
            padding={[0, 16]}
            isBusy={isDeleting}
            style={styles.delete}
            onPress={selection.removeSelected}
          >
            Excluir
          </NorvButton>
        )}
      </View>
      <View style={styles.bar}>
        <Pressable accessibilityRole="button" style={styles.all} onPress={selection.toggleAll}>
          <Text size={fontSizes.fixed.text} family={fonts.semibold} color={colors.primaryColorDark}>
            {selected.length ? 'Desmarcar todas' : 'Marcar todas'}
          </Text>
        </Pressable>
        {isSelecting && <CloseButton style={styles.close} onPress={selection.close} />}
      </View>
      <RefreshableScroll refreshing={isLoading || isDeleting} onRefresh={refreshMessages}>
        {messages.map((message) => (
          <View key={message.id} style={styles.row}>
            {isSelecting && (
              <CheckBox
                accessibilityLabel={`Selecionar mensagem ${formatDateTime(message.created_at)}`}
                value={selected.includes(message.id)}
                onChange={() => selection.toggle(message.id)}
              />
            )}
            <MessageItem message={message} onPress={open} />
          </View>
        ))}
        {messages.length === 0 && !isLoading && <NoMessages hasFailed={hasFailed} />}
      </RefreshableScroll>
    </View>
  );
}

/**
 * Rendered only when the list is empty and not loading. A failed refresh over messages already on
 * screen therefore leaves them in place without this notice.
 */
const NoMessages = ({ hasFailed }: { hasFailed: boolean }) =>
  hasFailed ? (
    <LoadFailure text="Não foi possível carregar as mensagens." onRetry={refreshMessages} />
  ) : (
    <View style={styles.notice}>
      <Text size={fontSizes.fixed.text} color={colors.blackGray}>
        Nenhuma mensagem para exibir :/
      </Text>
    </View>
  );

/**
 * The negative right margin on close moves the button 12 into the bar's padding of 16, so it sits
 * nearer the screen edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    backgroundColor: colors.white,
  },
  titleBar: { minHeight: 52, paddingTop: 12 },
  delete: { borderColor: colors.dangerColor, backgroundColor: colors.dangerColor },
  all: { justifyContent: 'center', minHeight: 48 },
  close: { marginRight: -12 },
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: 6 },
  notice: { alignItems: 'center', padding: 32 },
});

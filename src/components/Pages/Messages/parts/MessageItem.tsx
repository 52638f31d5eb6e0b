/*
 * Draws one row of the message list: the content, its date, a check mark once read, and an arrow.
 * SwipeToRemove wraps the row and decides whether a tap counts as a press. A press goes to the
 * caller's onPress with the message, while removal calls deleteMessage directly, without passing
 * through the list.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { MessageDate, messageTextStyle } from './MessageDate';
import { SwipeToRemove } from './SwipeToRemove';
import { Html } from '@/components/Shared/Html';
import { Icon } from '@/components/Shared/Icon';
import { deleteMessage } from '@/contexts/Messages/MessagesProvider';
import type { InboxMessage } from '@/services/notifications/messages';
import { colors } from '@/theme/colors';

interface Props {
  message: InboxMessage;
  onPress(message: InboxMessage): void;
}

/**
 * memo compares props by identity, so the caller must pass a stable onPress. That is why onPress
 * receives the message: one function can serve all rows.
 */
export const MessageItem = memo(function MessageItem({ message, onPress }: Props) {
  return (
    <SwipeToRemove onPress={() => onPress(message)} onRemove={() => deleteMessage(message.id)}>
      <View style={styles.body}>
        <View style={styles.content}>
          <Html html={message.content} baseStyle={messageTextStyle} />
          <View style={styles.footer}>
            <MessageDate message={message} />
            {message.read && (
              <View accessible role="img" aria-label="Lida">
                <Icon set="community" name="check-all" size={18} color={colors.blue} />
              </View>
            )}
          </View>
        </View>
        <Icon set="feather" name="chevron-right" color={colors.primaryColor} />
      </View>
    </SwipeToRemove>
  );
});

const styles = StyleSheet.create({
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 104,
    paddingVertical: 8,
    paddingLeft: 16,
    paddingRight: 8,
  },
  // A tap on a link in the row opens the message, where the link works.
  content: { flex: 1, pointerEvents: 'box-only' },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 26 },
});

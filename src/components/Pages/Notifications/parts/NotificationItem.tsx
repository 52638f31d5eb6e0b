/*
 * Draws a ticket row and hands the whole row back on a tap, so the parent can give all rows the
 * same callback. `memo` then skips a row as long as its object and the callback stay the same.
 */
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { keepHyphenatedWords, type ProtocolInboxRow } from '../inboxRows';
import { rowStyles as styles } from './rowStyles';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';

interface Props {
  row: ProtocolInboxRow;
  onPress(row: ProtocolInboxRow): void;
}

/** The row of a ticket's status change. */
export const NotificationItem = memo(function NotificationItem({ row, onPress }: Props) {
  // A merged row shows the remote entry's texts. Read state must come from `row`, not from
  // `notification`, because an unread local match also makes the row unread.
  const { title, description } = row.notification;
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={`${row.isRead ? '' : 'Não lida: '}${title}. ${description}`}
      style={({ pressed }) => [
        styles.frame,
        styles.row,
        !row.isRead && styles.unread,
        pressed && styles.pressed,
      ]}
      onPress={() => onPress(row)}
    >
      <View style={styles.picture}>
        <Icon set="community" name="clipboard-text-outline" size={30} color={colors.greenLime} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text style={styles.description}>{keepHyphenatedWords(description)}</Text>
      </View>
    </Pressable>
  );
});

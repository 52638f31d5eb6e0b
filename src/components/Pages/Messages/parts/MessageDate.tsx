/*
 * Formats a message's creation time with seconds, and holds the base text style that the list row
 * and the details page both pass to Html, so content looks alike in both.
 */
import { Text } from '@/components/Shared/Text';
import type { InboxMessage } from '@/services/notifications/messages';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';
import { formatDateTime } from '@/utils/formatDateTime';

export const messageTextStyle = {
  color: colors.grayTitle,
  fontSize: fontSizes.fixed.text,
  lineHeight: 20,
};

export const MessageDate = ({ message }: { message: InboxMessage }) => (
  <Text size={fontSizes.fixed.caption} color={colors.doveGray}>
    {formatDateTime(message.created_at, { withSeconds: true })}
  </Text>
);

import { Text } from '@/components/Shared/Text';
import type { InboxMessage } from '@/services/notifications/messages';
import { colors } from '@/theme/colors';
import { formatDateTime } from '@/utils/formatDateTime';

export const messageTextStyle = { color: colors.grayTitle, fontSize: 14, lineHeight: 20 };

export const MessageDate = ({ message }: { message: InboxMessage }) => (
  <Text size={12} color={colors.doveGray}>
    {formatDateTime(message.created_at, { withSeconds: true })}
  </Text>
);

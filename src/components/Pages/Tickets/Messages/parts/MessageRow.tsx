import { StyleSheet, View } from 'react-native';
import { AttachmentLink } from '../../attachments/AttachmentLink';
import type { AttachmentOpener } from '../../attachments/useAttachmentPreview';
import type { ProtocolChatMessage } from '../messageRows';
import { NorvLogo } from '@/components/Shared/NorvLogo';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

type Props = ProtocolChatMessage & { opener: AttachmentOpener };

export function MessageRow({ type, time, content, attachment, opener }: Props) {
  const isUser = type === 'user';
  return (
    <View testID="ticket-message" style={styles.row}>
      {!isUser && (
        <View aria-hidden style={styles.badge}>
          <NorvLogo width={28} height={8} />
        </View>
      )}
      <View style={[styles.column, isUser && styles.right]}>
        <View style={[styles.bubble, isUser && styles.userBubble]}>
          {attachment ? (
            <AttachmentLink attachment={attachment} opener={opener} />
          ) : (
            <Text selectable color={colors.grayTitle} size={fontSizes.fixed.mediumText}>
              {content}
            </Text>
          )}
        </View>
        <Text color={colors.doveGray} size={fontSizes.fixed.caption}>
          {`${isUser ? 'Você' : 'Analista Norv'} - ${time}`}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  badge: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: colors.primaryColor,
  },
  column: { flex: 1, alignItems: 'flex-start', gap: 4 },
  right: { alignItems: 'flex-end' },
  bubble: {
    maxWidth: '88%',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: colors.alto,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  userBubble: { borderColor: colors.lightGreen, backgroundColor: colors.lightGreen },
});

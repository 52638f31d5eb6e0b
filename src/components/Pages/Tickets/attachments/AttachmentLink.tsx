import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import type { Attachment, AttachmentOpener } from './useAttachmentPreview';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** The accent colour is too light for text on white or on a green bubble. */
const COLOR = '#3F6B14';

interface Props {
  attachment: Attachment;
  opener: AttachmentOpener;
}

export const AttachmentLink = ({ attachment, opener }: Props) => (
  <Pressable
    role="button"
    onPress={() => opener.handleOpenAttachment(attachment)}
    style={styles.link}
  >
    {opener.isOpening(attachment) ? (
      <ActivityIndicator aria-label="Carregando" color={COLOR} style={styles.spinner} />
    ) : (
      <Icon set="feather" name="file-text" size={18} color={colors.primaryColorDark} />
    )}
    <Text color={COLOR} style={styles.name}>
      {attachment.name || 'arquivo'}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32 },
  spinner: { width: 18, height: 18 },
  // Without `minWidth`, a browser lets a long file name run out of its bubble.
  name: {
    flexShrink: 1,
    minWidth: 0,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.mediumText,
    textDecorationLine: 'underline',
  },
});

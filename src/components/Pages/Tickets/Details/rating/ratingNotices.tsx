/*
 * Provides two notices about a rating: that its period is over, and that it was sent. Both are
 * thin wrappers around Notice, which sends the back action, a press outside and the close button
 * to the same handleClose. Visibility belongs to the parent, so a notice stays until isOpen
 * changes.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CloseButton } from '@/components/Shared/CloseButton';
import { Dialog } from '@/components/Shared/Dialog';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  isOpen: boolean;
  handleClose(): void;
}

/**
 * The label names the dialog even when no title is visible. Without a title the header still
 * renders, because it holds the close button.
 */
function Notice(props: Props & { label: string; title?: string; children: ReactNode }) {
  const { isOpen, handleClose, label, title, children } = props;
  return (
    <Dialog
      isPrompt
      visible={isOpen}
      label={label}
      onBack={handleClose}
      onPressOutside={handleClose}
      style={styles.card}
    >
      <View style={styles.header}>
        {title && (
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        )}
        <CloseButton onPress={handleClose} style={styles.close} />
      </View>
      {children}
    </Dialog>
  );
}

export const ModalExpired = (props: Props) => (
  <Notice {...props} label="Avaliação do atendimento" title="Avaliação do atendimento">
    <Text color={colors.blackGray} style={styles.text}>
      O prazo estabelecido para a avaliação expirou. Se tiver alguma dúvida ou precisar de mais
      informações, por favor, entre em contato conosco. Estamos sempre à disposição para ajudar.
    </Text>
  </Notice>
);

/**
 * The heading stands below the icon here, so no title is passed. It breaks over two lines, while
 * the label carries the same words on one.
 */
export const ModalSuccess = (props: Props) => (
  <Notice {...props} label="Avaliação Enviada">
    <View style={styles.success}>
      <Icon set="community" name="check-circle" size={70} color={colors.primaryColor} />
      <Text style={[styles.title, styles.successTitle]}>{'Avaliação\nEnviada'}</Text>
    </View>
  </Notice>
);

/**
 * The automatic left margin keeps the close button at the right edge, with or without a title, and
 * flexShrink lets a long title wrap beside it. successTitle follows title in the style array, so
 * its font size wins.
 */
const styles = StyleSheet.create({
  card: { width: '90%', maxWidth: 400, paddingTop: 8, paddingHorizontal: 20, paddingBottom: 24 },
  header: { flexDirection: 'row', alignItems: 'center' },
  close: { marginLeft: 'auto', marginRight: -12 },
  title: {
    flexShrink: 1,
    color: colors.grayTitle,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.heading,
  },
  text: { fontSize: fontSizes.fixed.mediumText, lineHeight: 22 },
  success: { alignItems: 'center', gap: 12, paddingBottom: 16 },
  successTitle: { fontSize: fontSizes.fixed.title, textAlign: 'center' },
});

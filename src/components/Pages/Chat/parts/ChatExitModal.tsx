/*
 * Asks a customer who is waiting in the queue to confirm leaving the chat, and warns that the
 * place in the queue is given up. It keeps no state: the parent sets `visible` and must clear it
 * after an answer, since a press here just calls a callback. The dialog's back action is wired to
 * `onStay`, so dismissing it that way does not count as leaving.
 */
import { StyleSheet, View } from 'react-native';
import { Dialog } from '@/components/Shared/Dialog';
import { Icon } from '@/components/Shared/Icon';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  visible: boolean;
  onStay(): void;
  onLeave(): void;
}

/**
 * Serves as both the dialog's label and its visible heading, so the two cannot drift apart.
 */
const TITLE = 'Deseja sair do chat?';

export function ChatExitModal({ visible, onStay, onLeave }: Props) {
  // Built inside the component because `styles` is initialised further down: at module level above
  // it, reading `styles.button` would throw. `as const` keeps 'action' a literal type instead of
  // widening it to string.
  const button = { variant: 'action', font: fontSizes.fixed.text, style: styles.button } as const;
  return (
    <Dialog visible={visible} label={TITLE} onBack={onStay} style={styles.card}>
      <Icon set="community" name="alert-circle-outline" size={48} color={colors.orange} />
      <Text
        accessibilityRole="header"
        size={fontSizes.fixed.heading}
        family={fonts.bold}
        style={styles.centred}
      >
        {TITLE}
      </Text>
      <Text size={fontSizes.fixed.text} color={colors.grayTitle} style={styles.centred}>
        Ao encerrar agora, você perde sua posição na fila e precisará recomeçar o atendimento do
        início quando voltar.
      </Text>
      <Text
        size={fontSizes.fixed.text}
        color={colors.orange}
        family={fonts.semibold}
        style={styles.centred}
      >
        Seu lugar na fila será liberado para o próximo cliente.
      </Text>
      <View style={styles.buttons}>
        <NorvButton {...button} isPrimary={false} textColor={colors.darkGreen} onPress={onLeave}>
          Sair do chat
        </NorvButton>
        <NorvButton {...button} fontFamily={fonts.bold} onPress={onStay}>
          Continuar aguardando
        </NorvButton>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { width: 320, alignItems: 'center', gap: 12, padding: 20 },
  centred: { textAlign: 'center' },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: 12, marginTop: 8 },
  button: { flex: 1 },
});

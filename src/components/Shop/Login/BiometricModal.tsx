import { Pressable, StyleSheet, View } from 'react-native';
import { Dialog } from '@/components/Shared/Dialog';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  visible: boolean;
  onConfirm(): void;
  /** "Agora não", and the back key. */
  onCancel(): void;
}

const TITLE = 'Quer acessar a sua conta de forma mais rápida?';

/** Offers biometric login after a login. The caller hides it. */
export function BiometricModal({ visible, onConfirm, onCancel }: Props) {
  return (
    <Dialog isPrompt visible={visible} label={TITLE} onBack={onCancel} style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {TITLE}
      </Text>
      <Text style={styles.text}>
        Ao tocar em sim, você concorda em utilizar a autenticação por biometria
      </Text>
      <View style={styles.buttons}>
        <Pressable
          accessibilityRole="button"
          onPress={onCancel}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Text style={[styles.label, styles.no]}>Agora não</Text>
        </Pressable>
        <Pressable
          accessibilityRole="button"
          onPress={onConfirm}
          style={({ pressed }) => [styles.button, styles.filled, pressed && styles.pressed]}
        >
          <Text style={[styles.label, styles.yes]}>Sim</Text>
        </Pressable>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 280,
    alignItems: 'center',
    paddingVertical: 24,
    paddingHorizontal: 16,
    borderRadius: 8,
  },
  title: {
    marginBottom: 8,
    color: colors.tundora,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.sectionTitle,
    textAlign: 'center',
  },
  text: {
    marginBottom: 16,
    color: colors.blackGray,
    fontSize: fontSizes.fixed.subtitle,
    textAlign: 'center',
  },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', width: 248 },
  button: {
    width: 112,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
  },
  filled: { backgroundColor: colors.greenLime },
  pressed: { opacity: 0.7 },
  label: { fontFamily: fonts.semibold, fontSize: fontSizes.fixed.subtitle },
  no: { color: colors.greenLime },
  yes: { color: colors.white },
});

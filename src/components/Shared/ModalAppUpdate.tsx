/*
 * Shows a blocking dialog that asks the customer to update the app, with a single button that
 * opens the store listing. Visibility depends on `isOpen` alone: pressing the button doesn't close
 * the dialog, so it is still there when the customer returns from the store without updating.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Dialog } from './Dialog';
import { Text } from './Text';
import { buildSettings } from '@/config/environmentConstants';
import { openAddress } from '@/platform/openAddress';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * Used twice, as the dialog's accessible label and as its visible header, so that both stay the
 * same.
 */
const TITLE = 'Nova versão do App disponível';

/** Can't be closed: this version of the app is no longer supported. */
export function ModalAppUpdate({ isOpen }: { isOpen: boolean }) {
  return (
    <Dialog isPrompt visible={isOpen} label={TITLE} style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {TITLE}
      </Text>
      <Text size={fontSizes.fixed.text} style={styles.body}>
        Clique em atualizar para fazer o download da versão mais recente do app
      </Text>
      <Pressable
        accessibilityRole="link"
        // A device without a store app has no alternative to offer.
        onPress={() => openAddress(buildSettings.STORE_LISTING_URL).catch(() => {})}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text size={fontSizes.fixed.text} color={colors.primaryColor} family={fonts.bold}>
          Atualizar
        </Text>
      </Pressable>
    </Dialog>
  );
}

/**
 * `overflow: 'hidden'` keeps the button's gray pressed background inside the outline of the card.
 */
const styles = StyleSheet.create({
  card: { width: '80%', overflow: 'hidden' },
  title: {
    paddingTop: 20,
    paddingHorizontal: 16,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.subtitle,
    textAlign: 'center',
  },
  body: { paddingHorizontal: 16, paddingVertical: 12, textAlign: 'center' },
  button: {
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderTopColor: colors.grayLightBorder,
  },
  pressed: { backgroundColor: colors.lightGray },
});

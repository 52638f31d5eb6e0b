import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Dialog } from '@/components/Shared/Dialog';
import { NorvButton } from '@/components/Shared/NorvButton';
import { NorvLogo } from '@/components/Shared/NorvLogo';
import { Text } from '@/components/Shared/Text';
import { buildSettings } from '@/config/environmentConstants';
import { openAddress } from '@/platform/openAddress';
import { useModalStore } from '@/stores/useModalStore';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const QUESTION = 'Gostou da sua experiência? Avalie o app!';

const handleClose = () => useModalStore.getState().setOpenRateModal(false);

function openStore(): void {
  handleClose();
  openAddress(buildSettings.STORE_LISTING_URL).catch(() => {});
}

/** After a purchase, invites the customer to rate the app in the store. */
export function RateAppModal() {
  const isOpen = useModalStore(({ openRateModal }) => openRateModal);
  const isFocused = useIsFocused();
  return (
    <Dialog
      isPrompt
      visible={isOpen && isFocused}
      label={QUESTION}
      onBack={handleClose}
      style={styles.card}
    >
      <View style={styles.logo}>
        <NorvLogo width={52} height={64} />
      </View>
      <Text style={styles.question}>{QUESTION}</Text>
      <View style={styles.buttons}>
        <NorvButton
          variant="compact"
          isPrimary={false}
          onPress={handleClose}
          style={[styles.button, styles.plain]}
        >
          Agora não
        </NorvButton>
        <NorvButton variant="compact" onPress={openStore} style={styles.button}>
          Avaliar
        </NorvButton>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '80%',
    minHeight: 262,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    padding: 8,
    borderRadius: 8,
  },
  logo: { width: 64, alignItems: 'center', borderRadius: 8, backgroundColor: colors.primaryColor },
  question: {
    maxWidth: 240,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.heading,
    textAlign: 'center',
  },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', width: 240 },
  button: { width: 108 },
  plain: { borderWidth: 0 },
});

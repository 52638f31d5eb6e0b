/*
 * Shows a dialog that lets the customer attach one photo, from the gallery or the camera. Both
 * buttons go through a single submit handler, which gets a function that fetches the photo and the
 * message to show if that function fails. Only a photo with a uri reaches onPhoto, and close
 * follows it. The modal keeps no photo itself: the parent stores the uri and decides whether the
 * modal is mounted.
 */
import { StyleSheet, View } from 'react-native';
import { CloseButton } from '@/components/Shared/CloseButton';
import { Dialog } from '@/components/Shared/Dialog';
import { Icon } from '@/components/Shared/Icon';
import { handleRequestError } from '@/components/Shared/messages';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { type Photo, photos } from '@/platform/photos';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { useSubmit } from '@/stores/useSubmit';
import { fontSizes } from '@/theme/sizes';

const TITLE = 'Escolha como deseja anexar a foto';
const OPTIONS = { quality: 0.8 };

interface Props {
  onPhoto(uri: string): void;
  close(): void;
}

/** Stays open when the customer cancels the picker or the picker can't open. */
export function CaptureModal({ onPhoto, close }: Props) {
  // The two sources differ only in get and failure, so the rules for cancelling, failing and
  // closing live here once.
  const { submit } = useSubmit(async (get: () => Promise<Photo | undefined>, failure: string) => {
    // The catch belongs to get alone, so an error thrown by onPhoto or close is not reported as a
    // picker failure.
    const photo = await get().catch(() => handleRequestError(failure));
    if (!photo?.uri) return;
    onPhoto(photo.uri);
    close();
  });
  // The gallery returns a list and only its first photo counts. An empty list gives undefined,
  // which the uri check treats like a cancelled picker.
  const pickPhoto = () =>
    submit(async () => (await photos.pick(OPTIONS))[0], 'Não foi possível selecionar a foto');
  const takePhoto = () => submit(() => photos.take(OPTIONS), 'Não foi possível acessar a câmera');

  return (
    <Dialog visible label={TITLE} onBack={close} style={styles.card}>
      <CloseButton label="Fechar modal de seleção" style={styles.close} onPress={close}>
        <Icon set="community" name="close" color={colors.gray} />
      </CloseButton>
      <Text accessibilityRole="header" size={fontSizes.subtitle} style={styles.title}>
        {TITLE}
      </Text>
      <View style={styles.buttons}>
        <NorvButton variant="compact" isPrimary={false} style={styles.button} onPress={pickPhoto}>
          Abrir a galeria
        </NorvButton>
        <NorvButton variant="compact" style={styles.button} onPress={takePhoto}>
          Abrir a câmera
        </NorvButton>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { width: '90%', maxWidth: 400, gap: 20, padding: 16, paddingTop: 48 },
  close: { position: 'absolute', top: 0, right: 0 },
  title: { color: colors.grayTitle, fontFamily: fonts.semibold, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});

/*
 * Collects one photo of the notebook for each entry of PHOTO_SIDES and unlocks the next step when
 * the stored photos are complete. The uris live in the SmartExchange store, while the page itself
 * only remembers which side is being captured. A card's button sets that side, which mounts
 * CaptureModal; the modal's result goes through setPhoto into the store, and the card renders
 * again with a thumbnail. Removing a photo takes the same path with null.
 */
import { useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { ExchangeStepContainer } from '../shared/ExchangeStepContainer';
import { useStep } from '../shared/useStep';
import { CaptureModal } from './CaptureModal';
import { PHOTO_SIDES, type SideDescription } from './photoSides';
import { Button } from '@/components/Shared/Button';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { setPhotos } from '@/contexts/SmartExchange/flowOperations';
import { type PhotoSide, useSmartExchange } from '@/contexts/SmartExchange/SmartExchangeProvider';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * Replaces the uri of one side in a copy of the record and leaves the other sides as they are.
 * With { screen: 'a', front: 'b' }, setPhoto('screen', null) gives { screen: null, front: 'b' }. A
 * null uri means that the side has no photo.
 */
const setPhoto = (side: PhotoSide, uri: string | null) =>
  setPhotos((photos) => ({ ...photos, [side]: uri }));

export function PhotosPage() {
  // The index counts from 0, so 2 is the third step, and goToNextStep leads to the step with index
  // 3. Until isOpen holds, Photos is not mounted and only the frame is drawn.
  const { isOpen, goToNextStep } = useStep(2);
  return (
    <ExchangeStepContainer>{isOpen && <Photos BtnFunction={goToNextStep} />}</ExchangeStepContainer>
  );
}

function Photos({ BtnFunction }: { BtnFunction(): void }) {
  const photos = useSmartExchange((state) => state.photos);
  // Undefined means that no modal is open. One value for the whole page, instead of a flag in each
  // card, keeps it to one modal at a time, and the modal's callbacks take the side to store from
  // it.
  const [capturing, setCapturing] = useState<PhotoSide>();
  // One null uri is enough to keep the button disabled. An object without entries would pass this
  // test, so a side without a photo has to be present in the store as null and not be left out.
  const isComplete = Object.values(photos).every(Boolean);
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {PHOTO_SIDES.map((description, at) => (
          <PhotoCard
            key={description.side}
            {...description}
            number={at + 1}
            uri={photos[description.side]}
            onCapture={() => setCapturing(description.side)}
          />
        ))}
        <Button Text="Próximo passo" disable={!isComplete} onPress={BtnFunction} />
      </ScrollView>
      {capturing && (
        <CaptureModal
          onPhoto={(uri) => setPhoto(capturing, uri)}
          close={() => setCapturing(undefined)}
        />
      )}
    </>
  );
}

interface CardProps extends SideDescription {
  number: number;
  /**
   * Decides what the card offers: a uri shows the thumbnail with its remove button, null shows the
   * capture button.
   */
  uri: string | null;
  onCapture(): void;
}

/**
 * Capturing is left to the page through onCapture because the modal is shared, but removing needs
 * no dialog, so the card writes null to the store directly.
 */
const PhotoCard = ({ side, name, shortName, illustration, number, uri, onCapture }: CardProps) => (
  <View style={styles.card}>
    <Text accessibilityRole="header" size={fontSizes.subtitle} style={styles.title}>
      {`${number}. Foto ${name}`}
    </Text>
    <Image
      accessible
      accessibilityRole="image"
      accessibilityLabel={`Foto de exemplo ${name} do notebook`}
      source={illustration}
      style={styles.illustration}
    />
    <Text style={styles.hint}>
      Posicione o seu equipamento como na ilustração acima e capture uma foto
    </Text>
    {uri ? (
      <View style={styles.photo}>
        <Image
          accessible
          accessibilityLabel={`Miniatura da foto ${shortName} capturada`}
          source={{ uri }}
          resizeMethod="resize"
          style={styles.thumbnail}
        />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Remover foto ${shortName}`}
          style={styles.remove}
          onPress={() => setPhoto(side, null)}
        >
          <View style={styles.removeCircle}>
            <Icon set="community" name="close" size={14} color={colors.white} />
          </View>
        </Pressable>
      </View>
    ) : (
      <Button Text="Capturar foto" label={`Capturar foto ${name}`} onPress={onCapture} />
    )}
  </View>
);

const styles = StyleSheet.create({
  content: { gap: 16, paddingBottom: 24 },
  card: { gap: 12, padding: 16, borderWidth: 1, borderColor: colors.alto, borderRadius: 12 },
  title: { color: colors.grayTitle, fontFamily: fonts.semibold },
  illustration: { width: 224, height: 140, alignSelf: 'center' },
  hint: { color: colors.blackGray, textAlign: 'center' },
  // The padding keeps the remove button inside its parent, where Android delivers touches.
  photo: { alignSelf: 'center', marginTop: -12, paddingTop: 18, paddingHorizontal: 18 },
  thumbnail: { width: 48, height: 48, borderRadius: 8, backgroundColor: colors.lightGray },
  remove: { position: 'absolute', top: 0, right: 0, padding: 9 },
  removeCircle: { padding: 3, borderRadius: 10, backgroundColor: colors.dangerColor },
});

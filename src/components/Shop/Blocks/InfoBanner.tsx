import { StyleSheet, useWindowDimensions } from 'react-native';
import { usePictureRatio } from './usePictureRatio';
import { Picture } from '@/components/Shared/Picture';

const MARGIN = 16;
const USUAL_RATIO = 16 / 9;

/** A full-width picture at its own aspect ratio, without a link. */
export function InfoBanner({ name, image }: { name?: string; image?: string }) {
  const width = useWindowDimensions().width - 2 * MARGIN;
  const ratio = usePictureRatio(image, USUAL_RATIO);
  if (!image) return null;
  // At its own ratio "cover" crops nothing, and the image server adds no padding.
  const fit = ratio === USUAL_RATIO ? 'contain' : 'cover';
  return (
    <Picture
      fit={fit}
      uri={image}
      width={width}
      height={width / ratio}
      label={name}
      style={styles.picture}
    />
  );
}

const styles = StyleSheet.create({ picture: { margin: MARGIN } });

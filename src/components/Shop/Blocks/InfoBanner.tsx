import { StyleSheet, useWindowDimensions } from 'react-native';
import { usePictureRatio } from './usePictureRatio';
import { Picture } from '@/components/Shared/Picture';

const MARGIN = 16;

/** A full-width picture at its own aspect ratio, without a link. */
export function InfoBanner({ name, image }: { name?: string; image?: string }) {
  const width = useWindowDimensions().width - 2 * MARGIN;
  const ratio = usePictureRatio(image, 16 / 9);
  if (!image) return null;
  return (
    <Picture uri={image} width={width} height={width / ratio} label={name} style={styles.picture} />
  );
}

const styles = StyleSheet.create({ picture: { margin: MARGIN } });

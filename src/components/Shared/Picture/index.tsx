import { useState } from 'react';
import { PixelRatio, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Box } from '../Box';
import { Icon } from '../Icon';
import { Drawing, fetchDrawing } from './Drawing';
import { colors } from '@/theme/colors';
import { handleImgURL, resizeProductImage } from '@/utils/productImages';

interface Props {
  /** As the back end gives it: the catalogue's pictures are asked for in the size drawn. */
  uri?: string | null;
  /** In points. The place is kept free before the picture arrives. */
  width: number;
  height: number;
  /** Whole in its place, or filling it. */
  fit?: 'contain' | 'cover';
  /** What it shows, for screen readers; without it the picture only decorates. */
  label?: string;
  /** On the screen when it opens: loaded before all others. */
  isFirst?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Sizes go in steps, so that a picture drawn a little larger elsewhere is already there. */
const STEP_PX = 100;
const asked = (points: number) => Math.ceil((points * PixelRatio.get()) / STEP_PX) * STEP_PX;

/** What fills its place is cut by the app: the back end would put it on a ground. */
const address = (uri: string, width: number, height: number, fit: Props['fit']) =>
  resizeProductImage(handleImgURL(uri), asked(width), fit === 'cover' ? 'auto' : asked(height));

/** Begins to load a picture that will fill a place of this width. */
export function fetchPictureAhead(uri: string | undefined, width: number): void {
  if (uri) fetchDrawing(address(uri, width, 0, 'cover'));
}

/** A picture of a back end, loaded when it comes near the screen. */
export function Picture({ uri, width, height, fit = 'contain', label, isFirst, style }: Props) {
  const [failed, setFailed] = useState<string>();
  return (
    <Box
      {...(label && { role: 'img', 'aria-label': label })}
      style={[styles.place, { width, height }, style]}
    >
      {!uri || uri === failed ? (
        <Icon set="feather" name="image" size={Math.min(width, height) / 4} color={colors.alto} />
      ) : (
        <Drawing
          uri={address(uri, width, height, fit)}
          fit={fit}
          isFirst={isFirst}
          onError={() => setFailed(uri)}
        />
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});

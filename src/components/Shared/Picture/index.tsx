import { useState } from 'react';
import { PixelRatio, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '../Icon';
import { prefetchImage, RemoteImage } from './RemoteImage';
import { colors } from '@/theme/colors';
import { handleImgURL, resizeProductImage } from '@/utils/productImages';

interface Props {
  /** The URL from the back end. Catalogue pictures are requested at the rendered size. */
  uri?: string | null;
  /** In points. The space is reserved before the picture loads. */
  width: number;
  height: number;
  fit?: 'contain' | 'cover' | 'fill';
  /** The alternative text. Without it the picture is decorative. */
  label?: string;
  /** Visible when the screen opens, so it loads with high priority. */
  isFirst?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Requested sizes are rounded to this step, so that similar sizes share a cache entry. */
const STEP_PX = 100;
const requestedPx = (points: number) => Math.ceil((points * PixelRatio.get()) / STEP_PX) * STEP_PX;

/** For "cover", crop on the client: the image server pads instead of cropping. */
const sizedUrl = (uri: string, width: number, height: number, fit: Props['fit']) =>
  resizeProductImage(
    handleImgURL(uri),
    requestedPx(width),
    fit === 'contain' ? requestedPx(height) : 'auto',
  );

/** Prefetches a picture that will be shown with "cover" at this width. */
export function preloadPicture(uri: string | undefined, width: number): void {
  if (uri) prefetchImage(sizedUrl(uri, width, 0, 'cover'));
}

/** A remote picture, loaded when it comes near the viewport. */
export function Picture({ uri, width, height, fit = 'contain', label, isFirst, style }: Props) {
  const [failed, setFailed] = useState<string>();
  return (
    <View
      {...(label && { role: 'img', 'aria-label': label })}
      style={[styles.place, { width, height }, style]}
    >
      {!uri || uri === failed ? (
        <Icon set="feather" name="image" size={Math.min(width, height) / 4} color={colors.alto} />
      ) : (
        <RemoteImage
          uri={sizedUrl(uri, width, height, fit)}
          fit={fit}
          isFirst={isFirst}
          onError={() => setFailed(uri)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});

/*
 * Loads a product's augmented-reality link and, once there is one, draws a square button over the
 * gallery that opens it. The product id drives the request, while the hide flag only affects what
 * is drawn, so toggling it keeps the loaded link. A failed opening ends in the shared
 * request-error handler.
 */
import { Pressable, StyleSheet } from 'react-native';
import { CubeIcon } from './CubeIcon';
import { CAROUSEL_HEIGHT } from './gallery/CarouselProducts';
import { handleRequestError } from '@/components/Shared/messages';
import { openAddress } from '@/platform/openAddress';
import { getAugmentedRealityLink } from '@/services/content/augmentedReality';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { lengths } from '@/theme/sizes';

const SIDE = lengths[44];

interface Props {
  productId: string;
  /** Hides the button without unmounting it, which would request the link again. */
  isHidden: boolean;
}

/** Shown over the gallery for products that have an augmented-reality link. */
export function AugmentedRealityButton({ productId, isHidden }: Props) {
  const { data: link } = useLoad(() => getAugmentedRealityLink(productId), [productId]);
  // Covers the time before the link arrives as well as a product without one, so there is no
  // button until it has an address to open.
  if (!link || isHidden) return null;
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel="Ver o produto no seu ambiente"
      onPress={() => openAddress(link).catch(() => handleRequestError())}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <CubeIcon />
    </Pressable>
  );
}

/**
 * The top offset subtracts the button's own height too, which leaves lengths[24] between its lower
 * edge and the carousel's.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: CAROUSEL_HEIGHT - SIDE - lengths[24],
    left: lengths[18],
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: colors.background,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.15)',
  },
  pressed: { opacity: 0.7 },
});

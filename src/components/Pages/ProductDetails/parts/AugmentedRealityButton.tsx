import { Pressable, StyleSheet } from 'react-native';
import { useAugmentedReality } from '../useAugmentedReality';
import { CubeIcon } from './CubeIcon';
import { CAROUSEL_HEIGHT } from './gallery/CarouselProducts';
import { handleRequestError } from '@/components/Shared/messages';
import { openAddress } from '@/platform/openAddress';
import { colors } from '@/theme/colors';
import { scaled } from '@/theme/fontSizes';

const SIDE = scaled(44);

/** Over the product's picture, for the few products that have it. */
export function AugmentedRealityButton({ productId }: { productId?: string }) {
  const link = useAugmentedReality(productId);
  if (!link) return null;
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

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: CAROUSEL_HEIGHT - SIDE - scaled(24),
    left: scaled(18),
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

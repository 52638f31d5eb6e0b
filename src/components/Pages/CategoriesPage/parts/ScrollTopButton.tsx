/*
 * Draws a round arrow button that floats over its parent and leaves the scrolling to `onPress`.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { colors } from '@/theme/colors';

export const ScrollTopButton = ({ onPress }: { onPress(): void }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="Voltar ao topo"
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    onPress={onPress}
  >
    <Icon set="community" name="arrow-up" size={38} color={colors.white} />
  </Pressable>
);

/**
 * The radius of 30 is more than half of this, 28, so the square is drawn as a full circle.
 */
const SIZE = 56;

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 10,
    bottom: 40,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: colors.primaryColor,
  },
  pressed: { opacity: 0.8 },
});

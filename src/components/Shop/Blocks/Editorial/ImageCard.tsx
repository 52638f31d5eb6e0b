/*
 * Shows one picture as a rounded, pressable card that follows the window's width.
 */
import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { Picture } from '@/components/Shared/Picture';

interface Props {
  image?: string;
  /**
   * Left out, a press only shows the fade.
   */
  buttonFunction?(): void;
}

/** The tall banner of a content page. It never navigates by itself. */
export function ImageCard({ image, buttonFunction }: Props) {
  const { width } = useWindowDimensions();
  // The picture's width takes off the card's margin on both sides, so a 390 window gives 390 - 36
  // = 354, while the height stays 544.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Ver mais nesta página"
      onPress={buttonFunction}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Picture uri={image} width={width - 2 * MARGIN} height={544} fit="fill" />
    </Pressable>
  );
}

const MARGIN = 18;

const styles = StyleSheet.create({
  card: { marginTop: MARGIN, marginHorizontal: MARGIN, borderRadius: 16, overflow: 'hidden' },
  pressed: { opacity: 0.7 },
});

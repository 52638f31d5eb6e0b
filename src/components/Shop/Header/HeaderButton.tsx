import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

interface Props {
  label: string;
  onPress: () => void;
  /** Its icon. */
  children: ReactNode;
}

/** A control of a bar. It can be touched 12 beyond its icon on every side, in a browser too. */
export function HeaderButton({ label, onPress, children }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
      onPress={onPress}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  touch: { flexDirection: 'row', margin: -12, padding: 12 },
  pressed: { opacity: 0.6 },
});

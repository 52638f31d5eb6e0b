import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

interface Props {
  label: string;
  disabled?: boolean;
  onPress: () => void;
  /** The button's icon. */
  children: ReactNode;
}

/** A header button. Its touch area extends 12 points beyond the icon, in a browser too. */
export function HeaderButton({ label, disabled, onPress, children }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      style={({ pressed }) => [styles.touch, (pressed || disabled) && styles.pressed]}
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

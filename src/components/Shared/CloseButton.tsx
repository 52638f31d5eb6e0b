import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon } from './Icon';
import { colors } from '@/theme/colors';

interface Props {
  label?: string;
  onPress(): void;
  style?: StyleProp<ViewStyle>;
  /** Replaces the default icon. */
  children?: ReactNode;
}

/** The close button of a sheet or dialog. Its touch area extends 12 points beyond the icon. */
export const CloseButton = ({ label = 'Fechar', onPress, style, children }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    style={[styles.button, style]}
    onPress={onPress}
  >
    {children ?? <Icon set="community" name="close" color={colors.primaryColor} />}
  </Pressable>
);

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});

import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '../Icon';
import { colors } from '@/theme/colors';

interface Props {
  isShown: boolean;
  onPress(): void;
  showIcon?: ReactNode;
  hideIcon?: ReactNode;
}

const eye = (name: 'eye' | 'eye-off') => (
  <Icon set="feather" name={name} size={22} color={colors.greenLime} />
);

export function PasswordEye({ isShown, onPress, showIcon, hideIcon }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isShown ? 'Ocultar senha' : 'Mostrar senha'}
      hitSlop={8}
      onPress={onPress}
      style={styles.control}
    >
      {isShown ? (hideIcon ?? eye('eye-off')) : (showIcon ?? eye('eye'))}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  control: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    justifyContent: 'center',
    padding: 4,
  },
});

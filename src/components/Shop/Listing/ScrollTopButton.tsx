import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { colors } from '@/theme/colors';

interface Props {
  onPress(): void;
  size?: number;
  /** Positions the button. */
  style: StyleProp<ViewStyle>;
}

export const ScrollTopButton = ({ onPress, size = 56, style }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="Voltar ao topo"
    style={({ pressed }) => [
      styles.button,
      { width: size, height: size },
      pressed && styles.pressed,
      style,
    ]}
    onPress={onPress}
  >
    <Icon set="community" name="arrow-up" size={size > 48 ? 38 : 24} color={colors.white} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: colors.primaryColor,
  },
  pressed: { opacity: 0.8 },
});

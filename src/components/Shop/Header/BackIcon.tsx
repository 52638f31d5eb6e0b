import { StyleSheet, View } from 'react-native';
import { HeaderButton } from './HeaderButton';
import { type GlyphName, Icon } from '@/components/Shared/Icon';
import { colors } from '@/theme/colors';

interface Props {
  name?: GlyphName<'feather'>;
  size?: number;
  color?: string;
  disabled?: boolean;
  onPress: () => void;
}

/** The back button at the left of React Navigation's default header. */
export function BackIcon({
  name = 'chevron-left',
  size = 24,
  color = colors.white,
  disabled,
  onPress,
}: Props) {
  return (
    <View style={styles.icon}>
      <HeaderButton label="Voltar" disabled={disabled} onPress={onPress}>
        <Icon set="feather" name={name} size={size} color={color} />
      </HeaderButton>
    </View>
  );
}

const styles = StyleSheet.create({ icon: { marginLeft: 16, padding: 4 } });

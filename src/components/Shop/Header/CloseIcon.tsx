import { StyleSheet, View } from 'react-native';
import { HeaderButton } from './HeaderButton';
import { type GlyphName, Icon } from '@/components/Shared/Icon';
import { colors } from '@/theme/colors';

interface Props {
  name?: GlyphName<'community'>;
  size?: number;
  color?: string;
  onPress: () => void;
}

/** The close button at the right of React Navigation's default header. */
export function CloseIcon({ name = 'close', size = 24, color = colors.white, onPress }: Props) {
  return (
    <View style={styles.icon}>
      <HeaderButton label="Fechar" onPress={onPress}>
        <Icon set="community" name={name} size={size} color={color} />
      </HeaderButton>
    </View>
  );
}

const styles = StyleSheet.create({ icon: { marginRight: 20 } });

import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/components/Shared/Svg';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

interface Props {
  /** The width. */
  size: number;
  /** Replaces the brand's own colour. */
  color?: string;
}

export const PixLogo = ({ size, color = '#1F9E92' }: Props) => (
  <Svg aria-hidden width={size} height={size} viewBox="0 0 36 36">
    <Path
      d="M9.6 8.9h2.2c1 0 2 .4 2.7 1.1l2.8 2.8c.4.4 1 .4 1.4 0l2.8-2.8c.7-.7 1.7-1.1 2.7-1.1h2.2l-5.6-5.6a4 4 0 0 0-5.6 0z"
      fill={color}
    />
    <Path
      d="M9.6 27.1h2.2c1 0 2-.4 2.7-1.1l2.8-2.8c.4-.4 1-.4 1.4 0l2.8 2.8c.7.7 1.7 1.1 2.7 1.1h2.2l-5.6 5.6a4 4 0 0 1-5.6 0z"
      fill={color}
    />
    <Path
      d="M7.5 11l-4.2 4.2a4 4 0 0 0 0 5.6L7.5 25h4.3c.5 0 .9-.2 1.2-.5l3.1-3.1a2.7 2.7 0 0 1 3.8 0l3.1 3.1c.3.3.7.5 1.2.5h4.3l4.2-4.2a4 4 0 0 0 0-5.6L28.5 11h-4.3c-.5 0-.9.2-1.2.5l-3.1 3.1a2.7 2.7 0 0 1-3.8 0L13 11.5c-.3-.3-.7-.5-1.2-.5z"
      fill={color}
    />
  </Svg>
);

export const AmeLogo = ({ size, color = '#D6004F' }: Props) => (
  <View style={[styles.wallet, { width: size, height: size * 0.725, backgroundColor: color }]}>
    <Text color={colors.white} family={fonts.bold} size={size * 0.35}>
      ame
    </Text>
  </View>
);

const styles = StyleSheet.create({
  wallet: { alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
});

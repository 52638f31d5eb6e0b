import { StyleSheet } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

/** An error message with a retry link. */
export const Retry = ({ text, onPress }: { text: string; onPress(): void }) => (
  <Text accessibilityRole="alert" style={styles.text}>
    {text}{' '}
    <Text onPress={onPress} style={styles.link}>
      Tentar novamente
    </Text>
  </Text>
);

const styles = StyleSheet.create({
  text: { paddingVertical: 8, color: colors.blackGray, fontSize: 14, lineHeight: 22 },
  link: { color: colors.greenBadgeColor, fontFamily: fonts.semibold },
});

/*
 * Fills the screen with an offline notice and a button to try again. It holds no connection state:
 * the button only calls `checkConnection`, and the parent decides when to remove the screen.
 */
import { StatusBar, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Icon } from './Icon';
import { NorvButton } from './NorvButton';
import { Text } from './Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/** Replaces the whole app while the device is offline. */
export function NoConnection({ checkConnection }: { checkConnection(): void }) {
  // The `StatusBar` element overrides the bar style of those mounted before it, and their style
  // returns when this screen unmounts. No cleanup is needed here.
  return (
    <SafeAreaView role="alert" style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <Icon set="community" name="wifi-strength-off" size={56} color={colors.primaryColor} />
      <Text accessibilityRole="header" family={fonts.heading} size={fontSizes.title}>
        Sem conexão!
      </Text>
      <NorvButton variant="retry" onPress={checkConnection}>
        <Icon set="community" name="reload" size={24} color={colors.white} />
        Tentar novamente
      </NorvButton>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: colors.background,
  },
});

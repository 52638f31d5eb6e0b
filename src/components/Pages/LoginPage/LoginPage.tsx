/*
 * Scrollable login screen that stacks the email form above the sign-up link and tries a biometric
 * login alongside them. The navigation and route props go to both the biometric hook and the form,
 * so either way in ends at the same destination.
 */
import { StyleSheet, View } from 'react-native';
import { LoginForm } from './parts/LoginForm';
import { LoginRegister } from './parts/LoginRegister';
import { useBiometricEntrance } from './useBiometricEntrance';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';

export function LoginPage(screen: ScreenProps<'login'>) {
  useBiometricEntrance(screen);
  return (
    <KeyboardAwareScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      bottomOffset={24}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    >
      <View style={styles.form}>
        <LoginForm {...screen} />
      </View>
      <LoginRegister />
    </KeyboardAwareScrollView>
  );
}

/**
 * `flexGrow` stretches short content to the full height, while longer content still scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1, paddingVertical: 24 },
  form: { paddingHorizontal: 24 },
});

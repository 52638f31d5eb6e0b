import { StyleSheet, View } from 'react-native';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { checkLogin } from '@/contexts/Login/checkLogin';
import { fetchUserDataObj } from '@/contexts/Login/customerRecord';
import { colors } from '@/theme/colors';

/** Loads the customer's record again. The addresses follow every new record. */
async function reloadSession(): Promise<void> {
  const email = await checkLogin();
  if (email) await fetchUserDataObj(email);
}

export const SessionLoadError = ({ children }: { children: string }) => (
  <View style={styles.box}>
    <Text color={colors.blackGray} style={styles.text}>
      {children}
    </Text>
    <NorvButton variant="retry" onPress={reloadSession}>
      Tentar novamente
    </NorvButton>
  </View>
);

const styles = StyleSheet.create({
  box: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  text: { textAlign: 'center' },
});

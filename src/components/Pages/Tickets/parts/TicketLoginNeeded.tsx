import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import { resolveLoginStackOriginBack } from '@/contexts/Login/loginReturn';
import type { AppNavigation } from '@/navigation/params';
import { showDialog } from '@/platform/dialog';
import { TicketLoginNeededError } from '@/services/tickets/protocolsAuthService';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

const EXPLANATION = 'Credenciais não encontradas. Faça login novamente para ver seus protocolos.';

export const needsTicketLogin = (error: unknown) => error instanceof TicketLoginNeededError;

function openLogin(navigation: AppNavigation): void {
  const back = resolveLoginStackOriginBack(navigation);
  navigation.navigate('loginStack', { screen: 'login', params: { back } });
}

/**
 * Replaces a screen's content when its load failed with `needsTicketLogin(error)`. The login
 * returns to the screen, and `reload` runs then.
 */
export function TicketLoginNeeded({ reload }: { reload(): unknown }) {
  const navigation = useNavigation<AppNavigation>();
  useEffect(() => navigation.addListener('focus', () => void reload()), [navigation, reload]);

  return (
    <View style={styles.view}>
      <Text color={colors.tundora} style={styles.text}>
        {EXPLANATION}
      </Text>
      <NorvButton variant="form" onPress={() => openLogin(navigation)}>
        Fazer login
      </NorvButton>
    </View>
  );
}

/**
 * Reports a failed action: `alertFailure(error, text)` shows the "Erro" alert with that text, or
 * offers the login when only a login can help.
 */
export function useTicketAlert() {
  const navigation = useNavigation<AppNavigation>();
  return (error: unknown, text: string) => {
    if (!needsTicketLogin(error)) return showDialog({ title: 'Erro', text });
    const onPress = () => openLogin(navigation);
    const buttons = [{ label: 'Agora não' }, { label: 'Fazer login', onPress }];
    showDialog({ title: 'Acesse sua conta', text: EXPLANATION, buttons });
  };
}

const styles = StyleSheet.create({
  view: { flexGrow: 1, justifyContent: 'center', gap: 16, padding: 24 },
  text: { fontSize: fontSizes.fixed.subtitle, textAlign: 'center' },
});

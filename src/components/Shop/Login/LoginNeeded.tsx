import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { WhenLoggedOut } from './WhenLoggedOut';
import { Text } from '@/components/Shared/Text';
import { TextBold } from '@/components/Shared/TextBold';
import { resolveLoginStackOriginBack } from '@/contexts/Login/loginReturn';
import type { AppNavigation } from '@/navigation/params';
import { colors } from '@/theme/colors';

interface Props {
  /** The destination after the login. Without it the login returns to this screen. */
  paramsBack?: string;
}

/** Replaces a screen's content while nobody is logged in. */
export function LoginNeeded({ paramsBack }: Props) {
  const navigation = useNavigation<AppNavigation>();

  const logIn = () =>
    navigation.navigate('loginStack', {
      screen: 'login',
      params: paramsBack
        ? { backTo: paramsBack }
        : { back: resolveLoginStackOriginBack(navigation) },
    });

  return (
    <WhenLoggedOut>
      <View style={styles.page}>
        <Text color={colors.tundora}>Você precisa acessar sua conta!</Text>
        <TextBold textColor={colors.linkColor} onPress={logIn} style={styles.link}>
          Faça login clicando aqui
        </TextBold>
      </View>
    </WhenLoggedOut>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  link: { padding: 12 },
});

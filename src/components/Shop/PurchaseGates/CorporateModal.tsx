import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet } from 'react-native';
import { Dialog } from '@/components/Shared/Dialog';
import { Text } from '@/components/Shared/Text';
import { buildSettings } from '@/config/environmentConstants';
import { openAddress } from '@/platform/openAddress';
import type { AppNavigation } from '@/navigation/params';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  visible: boolean;
  onContinue: () => void;
}

const TITLE = 'Aviso importante:';

/** Tells a corporate customer that the app sells only to individuals. The back key is ignored. */
export function CorporateModal({ visible, onContinue }: Props) {
  const navigation = useNavigation<AppNavigation>();

  const logInAsPerson = () => {
    navigation.navigate('loginStack', { screen: 'login' });
    onContinue();
  };

  return (
    <Dialog isPrompt visible={visible} label={TITLE} style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {TITLE}
      </Text>
      <Text style={styles.text}>
        Para melhor atender nossos clientes, o aplicativo Norv Store agora é de uso exclusivo para
        pessoa física. Se deseja realizar compras com CPF,{' '}
        <Text style={styles.link} onPress={logInAsPerson}>
          clique aqui
        </Text>{' '}
        para realizar um novo cadastro. Para compras com CNPJ, acesse{' '}
        <Text
          style={styles.link}
          // A device without a browser has no alternative to offer.
          onPress={() => openAddress(buildSettings.BUSINESS_SITE_URL).catch(() => {})}
        >
          Norv Empresas
        </Text>{' '}
        e faça um novo cadastro.
      </Text>
      <Pressable
        accessibilityRole="button"
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        onPress={onContinue}
      >
        <Text style={styles.label}>Entendi</Text>
      </Pressable>
    </Dialog>
  );
}

const GREEN = '#80c343';

const styles = StyleSheet.create({
  card: { width: 280, alignItems: 'center', gap: 16, padding: 20, borderRadius: 8 },
  title: {
    color: GREEN,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.title,
    textAlign: 'center',
  },
  text: {
    color: '#656565',
    fontSize: fontSizes.fixed.subtitle,
    lineHeight: 22,
    textAlign: 'justify',
  },
  link: { color: GREEN, fontFamily: fonts.semibold, textDecorationLine: 'underline' },
  button: {
    width: 112,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: GREEN,
  },
  pressed: { opacity: 0.7 },
  label: { color: colors.white, fontFamily: fonts.semibold, fontSize: fontSizes.fixed.subtitle },
});

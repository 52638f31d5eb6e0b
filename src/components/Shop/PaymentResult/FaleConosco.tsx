import { StyleSheet } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { clearPaymentInfo } from '@/contexts/Payment/paymentState';
import { navigate } from '@/navigation/navigationRef';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  hasError?: boolean;
  isCard?: boolean;
}

/** The link to the customer service, whose back button then leads to the orders list. */
export function FaleConosco({ hasError = false, isCard = false }: Props) {
  function openCustomerService(): void {
    clearPaymentInfo();
    const back = { name: 'myRequests', screen: 'myRequestsList' } as const;
    const params = { screen: 'CustomerServiceMenu', params: { back } } as const;
    navigate('homepage', { screen: 'home', params });
  }

  const link = (text: string) => (
    <Text onPress={openCustomerService} style={styles.link}>
      {text}
    </Text>
  );
  if (isCard) {
    return (
      <Text style={[styles.line, styles.centered]}>
        Ainda precisa de ajuda? {link('Fale conosco')}
      </Text>
    );
  }
  return (
    <Text style={styles.line}>
      {hasError ? 'Por favor, tente novamente ou ' : 'Em caso de dúvidas, '}
      {link('fale conosco')} via telefone ou por solicitação.
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { color: colors.blackGray, fontSize: fontSizes.fixed.text, lineHeight: 20 },
  centered: { textAlign: 'center' },
  link: { color: colors.greenBadgeColor, fontFamily: fonts.bold },
});

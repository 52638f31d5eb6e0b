import { StyleSheet, View } from 'react-native';
import { FaleConosco } from './FaleConosco';
import { PaymentSheet } from './PaymentSheet';
import { RedBadge } from './RedBadge';
import { Button } from '@/components/Shared/Button';
import { Icon } from '@/components/Shared/Icon';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const REFUSAL = 'Não foi possível concluir o pagamento';

const CHECKS = [
  {
    icon: 'pencil-outline',
    text: 'Algum dado do cartão foi preenchido incorretamente (número, validade ou CVV)',
  },
  { icon: 'wallet-outline', text: 'O limite disponível não foi suficiente para essa compra' },
  { icon: 'calendar-month-outline', text: 'O cartão está vencido, cancelado ou bloqueado' },
  { icon: 'web', text: 'O cartão não está liberado para compras online' },
] as const;

interface Props {
  isVisible: boolean;
  handleCloseModal(): void;
}

/** Shows when the card was refused. The cart and the payment choice are kept for a retry. */
export function ModalCardPaymentError({ isVisible, handleCloseModal }: Props) {
  const footer = (
    <>
      <Button Text="Revisar pagamento" onPress={handleCloseModal} />
      <FaleConosco isCard />
    </>
  );
  return (
    <PaymentSheet
      visible={isVisible}
      title="Finalização de compra"
      onClose={handleCloseModal}
      onBack={handleCloseModal}
      footer={footer}
    >
      <RedBadge icon="credit-card-off-outline" />
      <ReadAloud role="alert" text={REFUSAL}>
        <Text accessibilityRole="header" style={styles.heading}>
          {REFUSAL}
        </Text>
      </ReadAloud>
      <Text style={styles.advice}>
        Revise os dados do cartão ou escolha outra forma de pagamento
      </Text>
      <View style={styles.checks}>
        <Text style={styles.title}>Confira se:</Text>
        {CHECKS.map(({ icon, text }) => (
          <View key={icon} style={styles.check}>
            <Icon set="community" name={icon} size={20} color={colors.blackGray} />
            <Text style={styles.text}>{text}</Text>
          </View>
        ))}
      </View>
    </PaymentSheet>
  );
}

const styles = StyleSheet.create({
  heading: {
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.heading,
    lineHeight: 24,
    textAlign: 'center',
  },
  advice: {
    color: colors.blackGray,
    fontSize: fontSizes.fixed.text,
    lineHeight: 20,
    textAlign: 'center',
  },
  checks: {
    gap: 12,
    marginBottom: 16,
    padding: 16,
    borderRadius: 12,
    backgroundColor: colors.lightGray,
  },
  title: { fontFamily: fonts.bold, fontSize: fontSizes.fixed.text },
  check: { flexDirection: 'row', gap: 12 },
  text: { flex: 1, color: colors.blackGray, fontSize: fontSizes.fixed.text, lineHeight: 20 },
});

import { StyleSheet } from 'react-native';
import { Text } from '@/components/Shared/Text';
import { FaleConosco } from '@/components/Shop/PaymentResult/FaleConosco';
import { PaymentSheet } from '@/components/Shop/PaymentResult/PaymentSheet';
import { RedBadge } from '@/components/Shop/PaymentResult/RedBadge';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  isVisible: boolean;
  hasError?: boolean;
  handleCloseModal(): void;
}

/** Shows when the platform answers 500 to the chosen payment. */
export const ModalPaymentSelect = ({ isVisible, hasError = false, handleCloseModal }: Props) => (
  <PaymentSheet
    visible={isVisible}
    title="Formas de pagamento"
    onClose={handleCloseModal}
    onBack={handleCloseModal}
  >
    <RedBadge icon="close" />
    <Text style={styles.text}>Estamos com um problema na seleção da forma de pagamento</Text>
    <FaleConosco hasError={hasError} />
  </PaymentSheet>
);

const styles = StyleSheet.create({
  text: {
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.subtitle,
    lineHeight: 22,
    textAlign: 'center',
  },
});

import { ActivityIndicator, StyleSheet } from 'react-native';
import { FaleConosco } from './FaleConosco';
import { PaymentSheet } from './PaymentSheet';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const CONFIRMING = 'Estamos confirmando o seu pagamento.';

/** Shows while it is unknown whether the order was placed. The result's sheet replaces it. */
export const ModalPaymentPending = ({ handleCloseModal }: { handleCloseModal(): void }) => (
  <PaymentSheet
    visible
    title="Finalização da compra"
    onClose={handleCloseModal}
    onBack={handleCloseModal}
  >
    <ActivityIndicator aria-hidden size="large" color={colors.greenBadgeColor} />
    <ReadAloud role="alert" text={CONFIRMING}>
      <Text style={styles.heading}>{CONFIRMING}</Text>
    </ReadAloud>
    <Text style={styles.text}>
      Isso pode levar alguns minutos. Não é preciso refazer a compra: avisaremos aqui assim que
      tivermos a resposta.
    </Text>
    <FaleConosco />
  </PaymentSheet>
);

const styles = StyleSheet.create({
  heading: {
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.subtitle,
    lineHeight: 22,
    textAlign: 'center',
  },
  text: { color: colors.blackGray, fontSize: fontSizes.fixed.text, lineHeight: 20 },
});

import { StyleSheet, View } from 'react-native';
import { FaleConosco } from './FaleConosco';
import { PaymentSheet } from './PaymentSheet';
import { PaymentSteps } from './PaymentSteps';
import { RedBadge } from './RedBadge';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { type PaymentInfo, PaymentsTypesEnum } from '@/contexts/Payment/paymentInfo';
import { usePaymentContext } from '@/contexts/Payment/paymentState';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  isVisible: boolean;
  hasError?: boolean;
  handleCloseModal(): void;
}

const { PIX, BOLETO, CREDIT, AME } = PaymentsTypesEnum;

const FAILURE = 'Não foi possível concluir o seu pedido.';

function methodLine({ paymentType, amountParcels }: PaymentInfo): string | undefined {
  if (paymentType === BOLETO) return 'Pagamento à vista no boleto';
  if (paymentType === PIX) return 'Pagamento à vista no Pix';
  if (paymentType === AME) return 'Pagamento na AME';
  const isAtOnce = paymentType === CREDIT && amountParcels === 1;
  return isAtOnce ? 'Pagamento à vista no cartão' : undefined;
}

/** The success sheet with the payment steps or, with `hasError`, the failure sheet. */
export function ModalFinishedPurchase({ isVisible, hasError = false, handleCloseModal }: Props) {
  return (
    <PaymentSheet visible={isVisible} title="Finalização da compra" onClose={handleCloseModal}>
      {hasError ? <Failure /> : <Success />}
    </PaymentSheet>
  );
}

function Failure() {
  return (
    <>
      <RedBadge icon="close" />
      <ReadAloud role="alert" text={FAILURE}>
        <Text style={[styles.text, styles.failure]}>{FAILURE}</Text>
      </ReadAloud>
      <FaleConosco hasError />
    </>
  );
}

function Success() {
  const paymentInfo = usePaymentContext((state) => state.paymentInfo);
  const { orderId, paymentType, totalValue, isEarlierAttempt, hasItemsLeft, isUnpaid } =
    paymentInfo;
  const isPaidByVoucher = totalValue === 0;
  const method = isPaidByVoucher ? 'Pagamento com vale presente' : methodLine(paymentInfo);
  const state =
    isUnpaid && paymentType === CREDIT
      ? 'aguarda a confirmação do pagamento. Acompanhe-o em Meus pedidos.'
      : 'foi concluído com sucesso!';
  return (
    <>
      <ReadAloud role="alert" text={`O seu pedido ${orderId} ${state}`} style={styles.order}>
        <Text style={styles.text}>
          O seu pedido <Text style={styles.number}>{orderId}</Text> {state}
        </Text>
        {method && <Text style={styles.text}>{method}</Text>}
      </ReadAloud>
      {isEarlierAttempt && (
        <Text style={styles.note}>
          Este pedido é da sua tentativa anterior de compra.
          {hasItemsLeft && ' Os itens que não fazem parte dele continuam no carrinho.'}
        </Text>
      )}
      {paymentType !== CREDIT && !isPaidByVoucher && (
        <>
          <View style={styles.divider} />
          <PaymentSteps paymentType={paymentType} />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  order: { gap: 8 },
  text: { fontSize: fontSizes.fixed.subtitle, lineHeight: 22 },
  failure: { fontFamily: fonts.bold, textAlign: 'center' },
  number: { color: colors.greenBadgeColor, fontFamily: fonts.bold },
  note: { color: colors.blackGray, fontSize: fontSizes.fixed.text, lineHeight: 20 },
  divider: { height: 1, backgroundColor: colors.grayLightBorder },
});

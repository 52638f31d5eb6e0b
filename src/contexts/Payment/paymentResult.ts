import { type PaymentInfo, PaymentsTypesEnum, type PaymentType } from './paymentState';
import type { PaymentMethodEntry } from '@/services/orderForm';
import { type GatewayAnswer, getTransactionPayments } from '@/services/transactions';
import { codBarras2LinhaDigitavel } from '@/utils/codBarras2LinhaDigitavel';
import { PAYMENTS_ID } from '@/utils/payments';

const { PIX, BOLETO, CREDIT, AME } = PaymentsTypesEnum;

const TYPES: Record<number, PaymentType | undefined> = {
  [PAYMENTS_ID.boleto]: BOLETO,
  [PAYMENTS_ID.boletoBancario]: BOLETO,
  [PAYMENTS_ID.pix]: PIX,
  [PAYMENTS_ID.americanexpress]: CREDIT,
  [PAYMENTS_ID.visa]: CREDIT,
  [PAYMENTS_ID.diners]: CREDIT,
  [PAYMENTS_ID.mastercard]: CREDIT,
  [PAYMENTS_ID.elo]: CREDIT,
  [PAYMENTS_ID.ame]: AME,
};

/** What can be told of the order before it is paid; a way of paying not known here has no type. */
export function resultOf(payment: PaymentMethodEntry): PaymentInfo {
  const paymentType = TYPES[Number(payment.paymentSystem)];
  if (paymentType !== CREDIT) return { paymentType };
  const { installments, installmentsValue = 0 } = payment;
  return { paymentType, amountParcels: installments, parcelValue: installmentsValue / 100 };
}

async function boletoDetails(transactionId: string): Promise<PaymentInfo> {
  const [payment] = await getTransactionPayments(transactionId);
  const fieldOf = (name: string) => payment?.fields?.find((field) => field.name === name)?.value;
  const url = fieldOf('BankIssuedInvoiceUrl');
  const answer = JSON.parse(fieldOf('authorizationConnectorResponse')!);
  const barCode = answer.barCodeImageNumber || answer.BarCodeImageNumber;
  return { url, barCode: codBarras2LinhaDigitavel(barCode) };
}

/** What the shopper needs to pay the order that has been placed. It may be unreadable, and fail. */
export async function paymentDetails(
  { paymentType, transactionId }: PaymentInfo,
  gateway: GatewayAnswer,
): Promise<PaymentInfo> {
  if (paymentType === BOLETO) return boletoDetails(transactionId!);
  if (paymentType === AME) return { url: gateway.RedirectResponseCollection![0]!.redirectUrl };
  if (paymentType !== PIX) return {};
  const { code, paymentId } = JSON.parse(
    gateway.paymentAuthorizationAppCollection![0]!.appPayload!,
  );
  return { pixCode: code, paymentId };
}

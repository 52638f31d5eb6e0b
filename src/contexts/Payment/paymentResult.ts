import { type PaymentInfo, PaymentsTypesEnum, type PaymentType } from './paymentInfo';
import { setPaymentInfo, usePaymentState } from './paymentState';
import type { PaymentMethodEntry } from '@/services/checkout/orderForm';
import { sendLog } from '@/services/admin/sendLog';
import { type GatewayAnswer, getTransactionPayments } from '@/services/payments/transactions';
import { codBarras2LinhaDigitavel } from '@/utils/codBarras2LinhaDigitavel';
import { PAYMENTS_ID } from '@/utils/payments';
import { retry } from '@/utils/retry';
import { withTimeout } from '@/utils/time';

const { PIX, BOLETO, CREDIT, AME } = PaymentsTypesEnum;

/** The loader waits for the boleto's data, which may be requested three times. */
const BOLETO_LIMIT_MS = 5000;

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

/** The part of the result known before paying. An unknown payment system has no type. */
export function resultOf(payment: PaymentMethodEntry): PaymentInfo {
  const paymentType = TYPES[Number(payment.paymentSystem)];
  if (paymentType !== CREDIT) return { paymentType };
  return { paymentType, amountParcels: payment.installments };
}

async function getBoleto(transactionId: string): Promise<PaymentInfo> {
  const [payment] = await withTimeout(getTransactionPayments(transactionId), BOLETO_LIMIT_MS);
  const fieldOf = (name: string) => payment?.fields?.find((field) => field.name === name)?.value;
  const url = fieldOf('BankIssuedInvoiceUrl');
  const answer = JSON.parse(fieldOf('authorizationConnectorResponse')!);
  const barCode = answer.barCodeImageNumber || answer.BarCodeImageNumber;
  return { url, barCode: codBarras2LinhaDigitavel(barCode) };
}

/** A voucher that was to cover the whole order may have lost its balance. Then there is a code. */
const UNPAID = { totalValue: undefined };

/**
 * Requests the document and the typeable line of a placed boleto order, which exist nowhere else in
 * the app. Empty for other orders.
 */
export async function boletoDetails(info: PaymentInfo): Promise<PaymentInfo> {
  if (info.paymentType !== BOLETO) return {};
  const ask = () => getBoleto(info.transactionId!);
  if (info.totalValue !== 0) return retry(ask);
  return ask().then(
    (details) => ({ ...details, ...UNPAID }),
    () => ({}),
  );
}

/** Requests the boleto's data again for the open success sheet. Never rejects. */
export async function reloadBoleto(): Promise<void> {
  const { paymentInfo } = usePaymentState.getState();
  const details = await boletoDetails(paymentInfo).catch((error) => {
    sendLog(error, 'Pagamento APP');
  });
  const isOpen = usePaymentState.getState().paymentInfo === paymentInfo;
  if (details && isOpen) setPaymentInfo({ ...paymentInfo, ...details });
}

/** The Pix code or the wallet's address, which only the callback's response holds. Never throws. */
export function gatewayDetails(info: PaymentInfo, gateway: GatewayAnswer): PaymentInfo {
  const isPaidByVoucher = info.totalValue === 0;
  const unpaid = isPaidByVoucher ? UNPAID : {};
  try {
    if (info.paymentType === AME)
      return { url: gateway.RedirectResponseCollection![0]!.redirectUrl, ...unpaid };
    if (info.paymentType !== PIX) return {};
    const { code } = JSON.parse(gateway.paymentAuthorizationAppCollection![0]!.appPayload!);
    return { pixCode: code, ...unpaid };
  } catch (error) {
    if (!isPaidByVoucher) sendLog(error, 'Pagamento APP');
    return {};
  }
}

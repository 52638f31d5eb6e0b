import { currentForm, updateCart } from '../Cart/currentCart';
import { useCartState } from '../Cart/cartState';
import { setShippingAddress, useLoginSession } from '../Login/loginSession';
import { finishOrder } from './finishOrder';
import { openOrder } from './openOrder';
import { noPaymentResult, usePaymentState } from './paymentState';
import { payOrder } from './payOrder';
import { reportPurchase } from './reportPurchase';
import { settlePendingOrder } from './settlePendingOrder';
import type { TriggerRecaptcha } from './useRecaptcha';
import { logCheckoutPaymentError } from '@/analytics/customAnalyticsEvents';
import { handleRequestError } from '@/components/Shared/messages';
import { isHttpError } from '@/platform/http';
import { sendLog } from '@/services/sendLog';
import { getPurchaseRestriction } from '@/utils/ageRules';
import { getPurchaseBlockedMessage } from '@/utils/purchaseBlocked';

function showFailure(error: unknown, isCardRefused: boolean): void {
  sendLog(error, 'Pagamento APP');
  const http_status = isHttpError(error) ? error.response?.status : undefined;
  void logCheckoutPaymentError({ http_status });
  setShippingAddress('');
  usePaymentState.setState({
    ...noPaymentResult,
    paymentError: !isCardRefused,
    cardPaymentError: isCardRefused,
  });
}

/** The page shows an older cart than the one that was refused: something has sold out, perhaps. */
const readCartAgain = () => void updateCart().catch(() => undefined);

/** A promotion may have ended while the page was open. The shopper decides anew. */
function showNewTotal(): void {
  usePaymentState.setState(noPaymentResult);
  handleRequestError('O valor da compra mudou. Confira o novo total antes de finalizar.');
  readCartAgain();
}

let isPlacing = false;

/**
 * Makes an order of the cart and pays it in the way chosen. It never fails: what becomes of it shows
 * above every screen. However often it is called, a cart is ordered once.
 */
export async function placeOrder(triggerRecaptcha: TriggerRecaptcha): Promise<void> {
  const { userData } = useLoginSession.getState();
  const restriction = getPurchaseRestriction(userData || undefined);
  if (restriction) return handleRequestError(getPurchaseBlockedMessage(restriction));

  const [payment] = useCartState.getState().paymentMethods;
  if (isPlacing || !payment || !currentForm().orderFormId) return;
  isPlacing = true;
  usePaymentState.setState({ ...noPaymentResult, loadingPayment: true });

  let isPaying = false;
  try {
    if (await settlePendingOrder()) return;
    const order = await openOrder(triggerRecaptcha).catch((error) => {
      readCartAgain();
      throw error;
    });
    if (!order) return showNewTotal();
    isPaying = true;
    const gateway = await payOrder(order);
    isPaying = false;
    reportPurchase(order);
    await finishOrder(order, gateway);
  } catch (error) {
    showFailure(error, isPaying && payment.group === 'creditCardPaymentGroup');
  } finally {
    isPlacing = false;
  }
}

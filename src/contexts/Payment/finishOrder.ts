import { cleanCart } from '../Cart/switchCart';
import { removeVoucher, useCartState } from '../Cart/cartState';
import { setShippingAddress, useLoginSession } from '../Login/loginSession';
import { paymentDetails } from './paymentResult';
import { noPaymentResult, type PaymentInfo, usePaymentState } from './paymentState';
import { pendingOrder, type PendingOrder } from './pendingOrder';
import { notifications } from '@/platform/notifications';
import { navigate } from '@/navigation/navigationRef';
import { sendLog } from '@/services/sendLog';
import type { GatewayAnswer } from '@/services/transactions';
import { useNotificationsStore } from '@/stores/useNotificationsStore';

/** What went wrong after the order was placed is noted: the order stands all the same. */
async function attempt<Result>(work: () => Promise<Result>): Promise<Result | undefined> {
  try {
    return await work();
  } catch (error) {
    sendLog(error, 'Pagamento APP');
    return undefined;
  }
}

async function followOrders(orderIds: string[]): Promise<void> {
  const { userData, userLogin } = useLoginSession.getState();
  const fcm = await notifications.token();
  await useNotificationsStore.getState().syncAfterPurchase(orderIds, {
    userLogin,
    userDataEmail: userData ? userData.email : undefined,
    fcm: fcm ?? undefined,
  });
}

function empty(orderFormId: string): void {
  if (useCartState.getState().cartId !== orderFormId) return void pendingOrder.forget();
  // Its balance has changed, and the next total must not be reckoned with the former one.
  removeVoucher();
  void cleanCart().then(pendingOrder.forget);
}

/** The platform holds the order: the cart is emptied, and the shopper sees what he has bought. */
export async function finishOrder(
  { orderFormId, orderIds, info }: PendingOrder,
  gateway: GatewayAnswer = {},
): Promise<void> {
  setShippingAddress('');
  await attempt(() => followOrders(orderIds));

  let paymentInfo: PaymentInfo = {};
  if (info.paymentType) {
    paymentInfo = { ...info, ...(await attempt(() => paymentDetails(info, gateway))) };
    navigate('homepage', { screen: 'myRequests', params: { screen: 'myRequestsList' } });
  }
  empty(orderFormId);
  usePaymentState.setState({ ...noPaymentResult, paymentInfo, paymentSuccess: true });
}

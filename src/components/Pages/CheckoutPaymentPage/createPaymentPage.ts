import { createStore } from 'zustand';
import { createIncomingCoupon, isCouponOfFormValid } from './incomingCoupon';
import { onceMore } from './onceMore';
import { fullValue, optionOf, probesOf, updatedOptions } from './paymentOptions';
import { hasNews, type Sent, toldOf } from './sentPayment';
import { EVENT_PAYMENT_METHOD, trackEvent } from '@/analytics/attributionBridge';
import {
  setIsLoadingPaymentData,
  setSelectedParcel,
  setSelectedType,
  useCartState,
} from '@/contexts/Cart/cartState';
import { currentForm, updateCart } from '@/contexts/Cart/currentCart';
import { deliveryAttachment } from '@/contexts/Payment/deliveryAttachment';
import { usePaymentState } from '@/contexts/Payment/paymentState';
import { isHttpError } from '@/platform/http';
import type { OrderForm, PaymentMethodEntry, PaymentOption } from '@/services/orderForm';
import { postPaymentData } from '@/services/paymentData';
import { sendLog } from '@/services/sendLog';
import { postShippingData } from '@/services/shippingData';

interface PageState {
  options: PaymentOption[];
  isLoadingOptions: boolean;
  /** Nothing is chosen, or the card isn't complete. */
  isChoiceIncomplete: boolean;
  /** The platform doesn't know of the choice, so nobody can say what the order costs. */
  isChoiceUntold: boolean;
  /** The platform failed over the choice; the shopper has yet to read it. */
  isChoiceRefused: boolean;
  /** Asks the card's form to go back to its first installment offer. */
  mustResetInstallments: boolean;
  isCouponValid: boolean;
  /** A coupon that came with the cart is being applied. */
  isApplyingCoupon: boolean;
}

/** What one showing of the payment page knows, and the order in which it asks and tells the platform. */
export function createPaymentPage() {
  const store = createStore<PageState>(() => ({
    options: [],
    isLoadingOptions: true,
    isChoiceIncomplete: true,
    isChoiceUntold: false,
    isChoiceRefused: false,
    mustResetInstallments: false,
    isCouponValid: isCouponOfFormValid(currentForm()),
    isApplyingCoupon: false,
  }));
  const { getState, setState } = store;

  /** What the platform was last told; a card may be in it. */
  let sent: Sent | undefined;
  /** Of the cart for which the options were priced. */
  let pricedValue = 0;

  function resetPaymentSelection(): void {
    setSelectedType({});
    setSelectedParcel({});
    setState({ isChoiceIncomplete: true, isChoiceUntold: false, isChoiceRefused: false });
  }

  /** Asks what the cart costs by each way to pay. */
  const loadOptions = onceMore(async () => {
    const form = currentForm();
    if (!form.orderFormId || !form.paymentData?.paymentSystems) {
      setState({ options: [], isLoadingOptions: false });
      return;
    }
    setState({ isLoadingOptions: true });
    pricedValue = fullValue(form);
    // Each question leaves its own payment on the cart.
    sent = undefined;
    const ask = async (probe: ReturnType<typeof probesOf>[number]) =>
      optionOf(probe, await postPaymentData(form.orderFormId!, [probe]));
    const options = await Promise.all(probesOf(form).map(ask)).catch((error) => {
      sendLog(error, 'Erro ao buscar opções de pagamento');
      return [];
    });
    setState({ options, isLoadingOptions: false });
  });

  /** Tells the platform how the order will be paid, when that is news, and reads what it then costs. */
  const addAttachmentsPaymentData = onceMore(async () => {
    const { paymentMethods, giftCard, selectedType } = useCartState.getState();
    const form = currentForm();
    const [payment] = paymentMethods;
    if (!payment || !selectedType.group || !form.orderFormId || getState().isLoadingOptions) return;
    // An order that is being placed tells the platform itself.
    if (usePaymentState.getState().loadingPayment) return;
    const told = toldOf(payment, giftCard);
    if (!hasNews(told, sent)) return followValue(payment, form.value);
    sent = told;

    setIsLoadingPaymentData(true);
    try {
      await resendSlaSelected(form);
      const answer = await postPaymentData(form.orderFormId, paymentMethods, giftCard);
      const options = updatedOptions(getState().options, payment, answer);
      if (options) setState({ options });
      else console.warn('Método de pagamento não encontrado em availablePaymentMethods');
      const cart = await updateCart(form.orderFormId);
      followValue(payment, cart?.value);
      setState({ isChoiceUntold: false });
      trackEvent(EVENT_PAYMENT_METHOD, {
        id: payment.paymentSystem,
        name: payment.paymentSystemName,
      });
    } catch (error) {
      sendLog(error, 'Adiciona Attachments no carrinho APP');
      setState({ isChoiceUntold: true });
      if (isHttpError(error) && error.response?.status === 500) {
        setState({ isChoiceRefused: true, mustResetInstallments: true });
      }
    } finally {
      setIsLoadingPaymentData(false);
    }
  });

  function retryAttachment(): void {
    sent = undefined;
    void addAttachmentsPaymentData();
  }

  /** The cart may change by itself: a line sells out, or a warranty follows its product. */
  async function followCart(): Promise<void> {
    const form = currentForm();
    const { selectedType, isLoadingPaymentData } = useCartState.getState();
    const isChoicePriced =
      !selectedType.group || isLoadingPaymentData || selectedType.value === form.value;
    if (isChoicePriced && fullValue(form) === pricedValue) return;
    await loadOptions();
    retryAttachment();
  }

  const coupon = createIncomingCoupon(setState, loadOptions);

  return {
    store,
    addAttachmentsPaymentData,
    retryAttachment,
    followCart,
    applyIncomingCoupon: coupon.apply,
    wantCoupon: coupon.want,

    /** Prices change with coupons and vouchers: the shopper chooses again. */
    startAgain(): void {
      resetPaymentSelection();
      void loadOptions();
    },
  };
}

/** The delivery chosen in the cart, once more: a payment may not go without it. */
async function resendSlaSelected({ orderFormId, shippingData }: OrderForm): Promise<void> {
  const { address, logisticsInfo } = shippingData ?? {};
  const attachment = address && logisticsInfo && deliveryAttachment(logisticsInfo, address);
  if (attachment) await postShippingData(orderFormId!, attachment);
}

/** The option that was told costs what the cart now costs, unless another one was chosen since. */
function followValue({ group }: PaymentMethodEntry, value?: number): void {
  const { selectedType } = useCartState.getState();
  if (selectedType.group === group) setSelectedType({ ...selectedType, value });
}

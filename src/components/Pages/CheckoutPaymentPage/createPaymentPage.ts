import { createStore } from 'zustand';
import { onceMore } from './onceMore';
import { optionOf, probesOf, updatedOptions } from './paymentOptions';
import { hasNews, type Sent, toldOf } from './sentPayment';
import { EVENT_PAYMENT_METHOD, trackEvent } from '@/analytics/attributionBridge';
import { setters, useCartState } from '@/contexts/Cart/cartState';
import { currentForm, updateCart } from '@/contexts/Cart/currentCart';
import { deliveryAttachment } from '@/contexts/Payment/deliveryAttachment';
import { usePaymentState } from '@/contexts/Payment/paymentState';
import { isHttpError } from '@/platform/http';
import { type OrderForm, type PaymentOption, postOrderFormCoupon } from '@/services/orderForm';
import { postPaymentData } from '@/services/paymentData';
import { sendLog } from '@/services/sendLog';
import { postShippingData } from '@/services/shippingData';
import { hasValidCoupon } from '@/utils/hasValidCoupon';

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

const isCouponOfFormValid = ({ marketingData, messages, totalizers }: OrderForm) =>
  hasValidCoupon(marketingData?.coupon ?? undefined, messages, totalizers);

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
  /** The coupon that the shopper wants, whether it came with the cart or was typed. */
  let wantedCoupon = '';
  /** The last one that came with a cart. */
  let incomingCoupon = '';

  function resetPaymentSelection(): void {
    setters.setSelectedType({});
    setters.setSelectedParcel({});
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
    if (!hasNews(told, sent)) return;
    sent = told;

    setters.setIsLoadingPaymentData(true);
    try {
      await resendSlaSelected(form);
      const answer = await postPaymentData(form.orderFormId, paymentMethods, giftCard);
      const options = updatedOptions(getState().options, payment, answer);
      if (options) setState({ options });
      else console.warn('Método de pagamento não encontrado em availablePaymentMethods');
      followValue((await updateCart(form.orderFormId))?.value);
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
      setters.setIsLoadingPaymentData(false);
    }
  });

  /** A coupon may come with the cart, from a link as a rule, without having been applied. */
  async function applyIncomingCoupon(): Promise<void> {
    const { orderFormId, marketingData } = currentForm();
    const coupon = marketingData?.coupon?.trim();
    if (!orderFormId || !coupon || coupon === 'null' || isCouponOfFormValid(currentForm())) return;
    const key = `${orderFormId}:${coupon}`;
    if (key === incomingCoupon) return;
    incomingCoupon = key;
    wantedCoupon = coupon;
    const isWanted = () => wantedCoupon === coupon;

    setState({ isApplyingCoupon: true });
    try {
      const answer = await postOrderFormCoupon(orderFormId, coupon, marketingData, isWanted);
      if (!answer || !isWanted()) return;
      const { messages, totalizers } = answer.data;
      setState({ isCouponValid: hasValidCoupon(coupon, messages, totalizers) });
      await updateCart(orderFormId);
      await loadOptions();
    } catch {
      incomingCoupon = '';
    } finally {
      setState({ isApplyingCoupon: false });
    }
  }

  return {
    store,
    addAttachmentsPaymentData,
    applyIncomingCoupon,

    /** Prices change with coupons and vouchers: the shopper chooses again. */
    startAgain(): void {
      resetPaymentSelection();
      void loadOptions();
    },

    retryAttachment(): void {
      sent = undefined;
      void addAttachmentsPaymentData();
    },

    /** Another coupon than the one that came with the cart, or none. */
    wantCoupon(coupon: string): void {
      wantedCoupon = coupon;
    },
  };
}

/** The delivery chosen in the cart, once more: a payment may not go without it. */
async function resendSlaSelected({ orderFormId, shippingData }: OrderForm): Promise<void> {
  const { address, logisticsInfo } = shippingData ?? {};
  const attachment = address && logisticsInfo && deliveryAttachment(logisticsInfo, address);
  if (attachment) await postShippingData(orderFormId!, attachment);
}

/** The chosen option costs what the cart now costs. */
function followValue(value?: number): void {
  const { selectedType } = useCartState.getState();
  if (selectedType.group) setters.setSelectedType({ ...selectedType, value });
}

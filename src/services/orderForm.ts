import type { AxiosResponse } from 'axios';
import { apiClient } from './http/apiClient';
import type { InsuranceAttachment } from './insurances';
import { type OrderFormLock, writeOrderForm } from './orderFormLock';
import { environmentConstants } from '@/config/environmentConstants';
import type { CartConfiguration } from '@/stores/useCartConfiguration';
import { pathSegment } from '@/utils/pathSegment';

/**
 * The cart, as the commerce platform keeps it. Money in it is in cents. It is an empty record
 * before there is a cart.
 */
export interface OrderForm {
  orderFormId?: string;
  /** What the order would cost now. */
  value?: number;
  /** A line's place in this list is what names it in a change. */
  items?: OrderFormItem[];
  totalizers?: Totalizer[];
  marketingData?: MarketingData | null;
  /** What the platform has to say about the last change, a refused coupon for example. */
  messages?: { text: string }[];
  ratesAndBenefitsData?: { rateAndBenefitsIdentifiers?: Benefit[] } | null;
  clientProfileData?: ClientProfile | null;
  paymentData?: PaymentData | null;
  shippingData?: ShippingData | null;
  salesChannel?: string;
  creationDate?: string;
  clientLastCheckinDate?: string;
}

/** A line: a product, or an extended warranty with the insured product's line in its attachment. */
export interface OrderFormItem {
  /** The SKU. */
  id: string;
  productId: string;
  /** The line itself: it stays when other lines go and places change. */
  uniqueId?: string;
  /** The same, as some answers name it. */
  uniqueID?: string;
  name: string;
  skuName?: string;
  quantity: number;
  /** "1" is the shop, "assurant" the insurer. */
  seller: string;
  price: number;
  /** After promotions. */
  sellingPrice: number;
  listPrice: number;
  /** Fixed when the line was added; on a warranty, the price of its plan. */
  manualPrice?: number | null;
  /** "available", "withoutStock" or another reason not to sell. */
  availability: string;
  /** A first tag of 100 percent marks a gift. */
  priceTags?: { identifier?: string; isPercentual?: boolean; value: number }[];
  attachments?: { name: string; content: InsuranceAttachment }[];
  imageUrl?: string;
  priceDefinition?: { total?: number } | null;
  isGift?: boolean;
  ean?: string;
  brandName?: string;
}

export const lineIdOf = ({ uniqueId, uniqueID }: OrderFormItem) => uniqueId ?? uniqueID;

export interface Totalizer {
  id: 'Items' | 'Discounts' | 'Shipping' | (string & {});
  name?: string;
  value: number;
}

/** Whatever else it holds goes back to the platform with every change of the coupon. */
export interface MarketingData {
  /** "null", the word, when there is none. */
  coupon?: string | null;
  [field: string]: unknown;
}

export interface Benefit {
  name?: string;
  matchedParameters?: {
    /** The SKUs of a kit, joined by ","; the last one is the line that costs less. */
    'combo@Marketing'?: string;
    'couponCode@Marketing'?: string;
  };
}

export interface PaymentData {
  paymentSystems?: { id: string | number; name: string; groupName: string }[];
  installmentOptions?: { paymentSystem: string; installments: InstallmentOffer[] }[];
  payments?: PaymentMethodEntry[];
}

/** So many installments of `value` cents. */
export interface InstallmentOffer {
  count: number;
  value: number;
}

export interface ShippingData {
  address?: CheckoutAddress | null;
  availableAddresses?: CheckoutAddress[];
  selectedAddresses?: CheckoutAddress[];
  /** One for each line. */
  logisticsInfo?: LogisticsInfo[];
}

export interface CheckoutAddress {
  addressId?: string | null;
  addressType?: string | null;
  receiverName?: string | null;
  postalCode?: string | null;
  street?: string | null;
  number?: string | null;
  complement?: string | null;
  reference?: string | null;
  neighborhood?: string | null;
  city?: string | null;
  state?: string | null;
  country?: string | null;
  geoCoordinates?: number[] | null;
}

export interface LogisticsInfo {
  itemIndex: number;
  addressId?: string | null;
  selectedSla?: string | null;
  selectedDeliveryChannel?: string | null;
  slas?: Sla[];
}

/** One way of delivery for one line. */
export interface Sla {
  id: string;
  name: string;
  price: number;
  /** Business days: "5bd". */
  shippingEstimate?: string;
  deliveryChannel?: string;
}

/** A payment as the platform is sent it. Card data stand nowhere but here, and only in memory. */
export interface PaymentMethodEntry {
  group?: string;
  paymentSystem?: string | number;
  paymentSystemName?: string;
  installments?: number;
  installmentsValue?: number;
  referenceValue?: number;
  value?: number;
  /** Of a card. */
  fields?: {
    holderName?: string;
    cardNumber?: string;
    validationCode?: string;
    /** "MM/YY". */
    dueDate?: string;
    addressId?: string;
    deviceFingerprint?: string;
    /** Longitude, latitude. */
    geoCoordinates?: string[];
  };
}

/** One way to pay, as the payment page offers it. */
export interface PaymentOption extends Omit<PaymentMethodEntry, 'fields'> {
  installmentOptions?: InstallmentOffer[];
}

/** An accepted voucher: the answer to its check, its records under "0", "1" and so on. */
export interface GiftVoucher {
  /** `balance` in reais. */
  0?: { id: string | number; balance: number };
  redemptionCode: string;
  [record: number]: unknown;
}

export interface NewItem {
  id: string;
  quantity: number;
  seller: string;
  price?: number;
  attachments?: { name: string; content: InsuranceAttachment }[];
}

/** Whatever is asked of one cart begins with this. */
export const orderFormUrl = (orderFormId: string) =>
  `api/checkout/pub/orderForm/${pathSegment(orderFormId)}`;

/** Changes of a cart wait for each other: one that got stuck must not hold up the rest for ever. */
const LIMIT = { timeout: 30_000 };

/** A change of a cart, which answers with the cart as it is now. */
export async function postToCart(
  url: string,
  body?: object,
  lock?: OrderFormLock,
): Promise<OrderForm> {
  const { data } = await writeOrderForm(() => apiClient.post<OrderForm>(url, body, LIMIT), lock);
  return data || {};
}

export async function getShoppingCart(orderFormId: string): Promise<OrderForm> {
  const { data } = await apiClient.get<OrderForm>(orderFormUrl(orderFormId), LIMIT);
  return data || {};
}

export const postCreateCart = () => postToCart('api/checkout/pub/orderForm');

export const postOrderFormItems = (orderItems: NewItem[], orderFormId: string) =>
  postToCart(`${orderFormUrl(orderFormId)}/items`, { orderItems });

/** The line at `index` gets another quantity; 0 removes it, and those behind it move up. */
export const postQuantity = (orderFormId: string, index: number, quantity: number) =>
  postToCart(`${orderFormUrl(orderFormId)}/items/update`, { orderItems: [{ quantity, index }] });

/** The buyer, as the platform's checkout wants to know him. */
export interface ClientProfile {
  email?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  phone?: string | null;
  documentType: string;
  document?: string | null;
  corporateName: string;
  tradeName: string;
  corporateDocument: string;
  stateInscription: string;
  corporatePhone: string;
  isCorporate: boolean;
}

export const postClientProfile = (orderFormId: string, profile: ClientProfile) =>
  postToCart(`${orderFormUrl(orderFormId)}/attachments/clientProfileData`, profile);

export const marketingDataWithCoupon = (marketingData: unknown, coupon: string): MarketingData =>
  marketingData && typeof marketingData === 'object' && !Array.isArray(marketingData)
    ? { ...marketingData, coupon }
    : { coupon };

/**
 * Applies a coupon, or removes it by the word "null", and keeps all else that stands beside it.
 * Sends nothing when `stillWanted` says no: the shopper has meanwhile typed another one.
 */
export async function postOrderFormCoupon(
  orderFormId: string,
  coupon: string,
  marketingData?: MarketingData | null,
  stillWanted?: () => boolean,
): Promise<AxiosResponse<OrderForm> | undefined> {
  let newest: unknown = marketingData;
  try {
    const form = await getShoppingCart(orderFormId);
    if ('marketingData' in form) newest = form.marketingData;
  } catch {
    // The one at hand has to do.
  }
  if (stillWanted && !stillWanted()) return undefined;
  return writeOrderForm(() =>
    apiClient.post<OrderForm>(
      `${orderFormUrl(orderFormId)}/attachments/marketingData`,
      marketingDataWithCoupon(newest, coupon),
      LIMIT,
    ),
  );
}

/** What the admin back end says about every cart: a list of one, or nothing when it can't. */
export async function getCartConfiguration(): Promise<CartConfiguration[]> {
  try {
    const url = `${environmentConstants.ADMIN_API}/super-app/cart-configuration`;
    const { data } = await apiClient.get<CartConfiguration[]>(url);
    return Array.isArray(data) ? data : [];
  } catch {
    return [];
  }
}

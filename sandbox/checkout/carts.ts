import { randomUUID } from 'node:crypto';

/** A line as the cart remembers it; its price and stock are looked up whenever it is shown. */
export interface CartLine {
  uniqueId: string;
  sku: string;
  seller: string;
  quantity: number;
  /** Cents, as a warranty's line was posted. */
  manualPrice?: number;
  attachments: { name: string; content: { dealerItemId?: string; [field: string]: unknown } }[];
  delivery?: { selectedSla: string; selectedDeliveryChannel: string; addressId: string };
}

export interface CartAddress {
  addressId: string;
  postalCode?: string | null;
  [field: string]: unknown;
}

export interface CartPayment {
  group?: string;
  paymentSystem?: string | number;
  [field: string]: unknown;
}

export interface Cart {
  id: string;
  createdAt: string;
  changedAt: string;
  lines: CartLine[];
  /** The shopper has thrown the gift away. */
  isGiftRefused?: boolean;
  marketingData: { coupon: string | null; [field: string]: unknown };
  /** On the last change only. */
  messages: { code: string; status: string; text: string }[];
  profile?: { email?: string; [field: string]: unknown };
  address?: CartAddress;
  payments: CartPayment[];
  /** Forgotten when the payments come without them. */
  giftCards: { id: string; redemptionCode: string; inUse: boolean }[];
}

/** The carts of all shoppers, by the id that each phone keeps. */
export class Carts {
  private readonly carts = new Map<string, Cart>();

  create(): Cart {
    const now = new Date().toISOString();
    const cart: Cart = {
      id: newId(),
      createdAt: now,
      changedAt: now,
      lines: [],
      marketingData: { coupon: null, utmSource: null },
      messages: [],
      payments: [],
      giftCards: [],
    };
    this.carts.set(cart.id, cart);
    return cart;
  }

  find(id: string): Cart | undefined {
    return this.carts.get(id);
  }
}

export const newId = () => randomUUID().replaceAll('-', '');

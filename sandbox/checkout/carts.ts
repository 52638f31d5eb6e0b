import { randomUUID } from 'node:crypto';

/** A stored cart line; price and stock are looked up for each response. */
export interface CartLine {
  uniqueId: string;
  sku: string;
  seller: string;
  quantity: number;
  /** The posted price of a warranty line, in cents. */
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
  installments?: number;
  paymentSystem?: string | number;
  [field: string]: unknown;
}

export interface Cart {
  id: string;
  createdAt: string;
  changedAt: string;
  lines: CartLine[];
  /** The shopper removed the gift. */
  isGiftRefused?: boolean;
  marketingData: { coupon: string | null; [field: string]: unknown };
  /** Messages of the last change only. */
  messages: { code: string; status: string; text: string }[];
  profile?: { email?: string; [field: string]: unknown };
  address?: CartAddress;
  payments: CartPayment[];
  /** Cleared when payment data is posted without them. */
  giftCards: { id: string; redemptionCode: string; inUse: boolean }[];
}

/** All carts, by order form id. */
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

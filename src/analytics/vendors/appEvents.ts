/*
 * Writes each shop event to the shared call record under an `appEvents.` name and returns a
 * promise that resolves once the entry is stored.
 */
import { recordCall } from './calls';

export interface Content {
  contentType: 'product';
  contentId: string;
  currency: 'BRL';
  valueToSum: number;
}

/** The advertising network's standard app events; amounts in reais. */
export interface AppEvents {
  viewedContent(content: Content): Promise<void>;
  addedToCart(content: Content): Promise<void>;
  searched(search: { contentType: 'product'; searchString: string; success: 0 | 1 }): Promise<void>;
  purchased(
    amount: number,
    currency: 'BRL',
    order: { contentType: 'product'; numItems: number; content: string },
  ): Promise<void>;
}

export const appEvents: AppEvents = {
  viewedContent: async (content) => recordCall('appEvents.viewedContent', content),
  addedToCart: async (content) => recordCall('appEvents.addedToCart', content),
  searched: async (search) => recordCall('appEvents.searched', search),
  // Collecting and spreading the arguments keeps amount, currency and order as three separate
  // items after the call's name, in that order.
  purchased: async (...purchase) => recordCall('appEvents.purchased', ...purchase),
};

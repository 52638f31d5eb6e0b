import { Autoplay } from './autoplay.ts';
import { createCatalogueState } from './catalogue/state.ts';
import { createChatState } from './chat/state.ts';
import { createCheckoutState } from './checkout/state.ts';
import { createClubState } from './club/state.ts';
import { createContentState } from './content/state.ts';
import { createCrmState } from './crm/state.ts';
import { createCustomersState } from './customers/state.ts';
import { createIdentityState } from './identity/state.ts';
import { createNotificationsState } from './notifications/state.ts';
import { createOrdersState } from './orders/state.ts';
import { createPaymentsState } from './payments/state.ts';
import { createReviewsState } from './reviews/state.ts';
import { createTicketsState } from './tickets/state.ts';
import { createTradeInState } from './tradeIn/state.ts';
import { SearchIndex } from './searchIndex.ts';

export interface StateOptions {
  /** How many products the catalogue holds. */
  products?: number;
  /** Whether scripted events run by themselves. */
  autoplay?: boolean;
}

/**
 * The initial state of all back ends. Each defines its own in its folder, and its routes name the
 * states that they read; no back end imports this file.
 */
export function freshState(options: StateOptions) {
  return {
    autoplay: new Autoplay(options.autoplay),
    searchIndex: new SearchIndex(),
    ...createCatalogueState(options.products),
    ...createChatState(),
    ...createCheckoutState(),
    ...createClubState(),
    ...createContentState(),
    ...createCrmState(),
    ...createCustomersState(),
    ...createIdentityState(),
    ...createNotificationsState(),
    ...createOrdersState(),
    ...createPaymentsState(),
    ...createReviewsState(),
    ...createTicketsState(),
    ...createTradeInState(),
  };
}

export type State = ReturnType<typeof freshState>;

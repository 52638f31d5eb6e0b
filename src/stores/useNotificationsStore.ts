import { create } from 'zustand';
import { registerOrders } from '@/services/orderRegistration';
import { sessionCleanUp } from '@/services/session/sessionCleanUp';
import type { ProductNotification, ProtocolNotification } from '@/utils/protocolNotifications';

/** What the customer's inbox holds. */
interface Inbox {
  /** The unread ones of `productNotifications`. */
  unreadProductCount: number;
  /** What the back end tells of his orders and tickets, newest first. */
  productNotifications: ProductNotification[];
  /** What the app itself noticed of his tickets, newest first. */
  localProtocolNotifications: ProtocolNotification[];
}

const emptyInbox: Inbox = {
  unreadProductCount: 0,
  productNotifications: [],
  localProtocolNotifications: [],
};

interface NotificationsStore extends Inbox {
  clearProductNotifications(): Promise<void>;
  /** After a purchase: waits until the back end will tell of its orders, or has failed to. */
  syncAfterPurchase: typeof registerOrders;
}

export const useNotificationsStore = create<NotificationsStore>((set) => ({
  ...emptyInbox,
  clearProductNotifications: async () => set(emptyInbox),
  syncAfterPurchase: registerOrders,
}));

sessionCleanUp.onSessionEnd(useNotificationsStore.getState().clearProductNotifications);

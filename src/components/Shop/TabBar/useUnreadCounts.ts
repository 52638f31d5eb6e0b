import { useLogin } from '@/contexts/Login/loginSession';
import { useChatSessionStore } from '@/stores/useChatSessionStore';
import { useNotificationsStore } from '@/stores/useNotificationsStore';
import { countAdditionalUnreadLocalProtocols } from '@/utils/protocolNotifications';

/** What waits for the customer in the tabs that tell of it; nothing does while nobody is logged in. */
export function useUnreadCounts(): Partial<Record<string, number>> {
  const userToken = useLogin((session) => session.userToken);
  const userLogin = useLogin((session) => session.userLogin);
  const isSignedIn = Boolean(userToken && userLogin);

  // Each store yields one number, so that nothing else in it draws the bar again.
  const chatStack = useChatSessionStore((state) => state.unreadChatCount);
  const notificationsStack = useNotificationsStore(
    (state) =>
      (state.unreadProductCount || 0) +
      countAdditionalUnreadLocalProtocols(
        state.localProtocolNotifications,
        state.productNotifications,
      ),
  );
  return isSignedIn ? { chatStack, notificationsStack } : {};
}

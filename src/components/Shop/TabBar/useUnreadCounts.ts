import { useLogin } from '@/contexts/Login/loginSession';
import { useChatSessionStore } from '@/stores/useChatSessionStore';
import { useNotificationsStore } from '@/stores/useNotificationsStore';
import { countAdditionalUnreadLocalProtocols } from '@/utils/protocolNotifications';

/** The unread counts by tab name. Empty while nobody is logged in. */
export function useUnreadCounts(): Partial<Record<string, number>> {
  const userToken = useLogin((session) => session.userToken);
  const userLogin = useLogin((session) => session.userLogin);
  const isSignedIn = Boolean(userToken && userLogin);

  // Each selector returns one number, so that other store changes don't re-render the bar.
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

import { useFocusEffect } from '@react-navigation/native';
import { useLoginSession } from '@/contexts/Login/loginSession';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { refreshProductNotifications } from '@/stores/useNotificationsStore';

function refreshNotificationsBadge(): void {
  const { userToken, userLogin } = useLoginSession.getState();
  if (userToken && userLogin && !sessionExpiryBus.isHandlingSessionExpired()) {
    void refreshProductNotifications({ userLogin });
  }
}

/** Refreshes the notifications whenever the home gains focus. A login refreshes them by itself. */
export const useNotificationsBadge = () => useFocusEffect(refreshNotificationsBadge);

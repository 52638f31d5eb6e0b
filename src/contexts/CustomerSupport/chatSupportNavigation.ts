import { useEffect } from 'react';
import { CHAT_PROTOCOL_BACK_TO } from '@/contexts/Login/loginReturn';
import { navigate } from '@/navigation/navigationRef';
import type { AppNavigation } from '@/navigation/params';

// Moves the customer between the live chat and the support screens of the home stack.

function navigateToChatProtocol(): void {
  const params = { screen: 'NewProtocol', params: { fromChat: true } } as const;
  navigate('homepage', { screen: 'home', params });
}

/** A guest logs in first and then lands on the form. */
export function openProtocolFromChat(isLogged: boolean): void {
  if (isLogged) return navigateToChatProtocol();
  const back = { drawerRoute: 'homepage', tab: 'chatStack', screen: 'ChatDetail' } as const;
  navigate('loginStack', { screen: 'login', params: { backTo: CHAT_PROTOCOL_BACK_TO, back } });
}

export const openProtocolCta = (isLogged: boolean) => openProtocolFromChat(isLogged);

export function openCustomerServiceFromChat(): void {
  const params = { screen: 'CustomerService', params: { fromChat: true } } as const;
  navigate('homepage', { screen: 'home', params });
}

export const navigateToChatCustomerService = () => openCustomerServiceFromChat();

const returnToChatDetail = () =>
  navigate('homepage', { screen: 'chatStack', params: { screen: 'ChatDetail' } });

function leaveSupportScreenToChat(navigation: AppNavigation): void {
  returnToChatDetail();
  // Not `canGoBack()`: the tabs can always go back, which would leave the chat again.
  if (navigation.getState().index > 0) navigation.goBack();
}

/** Whether `backTo` was the chat's request for a new ticket, which is now open. */
export function resumeChatProtocolAfterLogin(backTo?: string): boolean {
  if (backTo !== CHAT_PROTOCOL_BACK_TO) return false;
  navigateToChatProtocol();
  return true;
}

/** Makes the back action of a screen that the chat opened return to the chat. */
export function useReturnToChatOnBack(navigation: AppNavigation, enabled: boolean): void {
  useEffect(() => {
    if (!enabled) return undefined;
    let isHandled = false;
    return navigation.addListener('beforeRemove', (event) => {
      if (isHandled || !['GO_BACK', 'POP'].includes(event.data.action.type)) return;
      event.preventDefault();
      isHandled = true;
      leaveSupportScreenToChat(navigation);
    });
  }, [navigation, enabled]);
}

import { navigate } from '@/navigation/navigationRef';

/** Opens the login screen, which then leads to the order list. */
export const openLoginForOrders = () =>
  navigate('loginStack', { screen: 'login', params: { backTo: 'myRequestsList' } });

import { apiClient } from '../http/apiClient';
import { read, record, text } from '../http/read';
import { sameCustomer } from './currentCustomer';
import { customerStore } from './customerStore';
import { environmentConstants } from '@/config/environmentConstants';

const ID_TOKEN = '@norvZuvido:idTokenPontiva';
const REFRESH_TOKEN = '@norvZuvido:refreshTokenPontiva';

/** The customer-service portal's own tokens. */
export const portalTokens = {
  getIdTokenPontiva: () => customerStore.get(ID_TOKEN),

  async handleIdTokenPontiva(idToken: string, refreshToken?: string): Promise<void> {
    // Started together, so that both belong to the customer who is logged in now.
    await Promise.all([
      customerStore.set(ID_TOKEN, idToken),
      refreshToken && customerStore.set(REFRESH_TOKEN, refreshToken),
    ]);
  },

  /** Returns a new id token, or undefined on failure. */
  async refreshTokenPontiva(): Promise<string | undefined> {
    const isSameCustomer = sameCustomer();
    try {
      const url = `${environmentConstants.ADMIN_API}/pontiva/customerguide-refresh-token`;
      const refreshToken = await customerStore.get(REFRESH_TOKEN);
      const { data } = await apiClient.post(url, { refreshToken });
      const { idToken } = read(record({ idToken: text }), data);
      if (!idToken || !isSameCustomer()) return undefined;
      await portalTokens.handleIdTokenPontiva(idToken);
      return idToken;
    } catch {
      return undefined;
    }
  },
};

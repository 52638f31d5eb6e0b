import { apiClient } from '../http/apiClient';
import { currentSessionId } from './currentCustomer';
import { tokenEntry } from './tokenEntry';
import { environmentConstants } from '@/config/environmentConstants';

const idTokenEntry = tokenEntry('@norvZuvido:idTokenPontiva');
const refreshTokenEntry = tokenEntry('@norvZuvido:refreshTokenPontiva');

/** The customer-service portal's own tokens. */
export const portalTokens = {
  getIdTokenPontiva: idTokenEntry.get,

  async handleIdTokenPontiva(idToken: string, refreshToken?: string): Promise<void> {
    await idTokenEntry.set(idToken);
    if (refreshToken) await refreshTokenEntry.set(refreshToken);
  },

  /** Returns a new id token, or undefined on failure. */
  async refreshTokenPontiva(): Promise<string | undefined> {
    const session = currentSessionId();
    try {
      const url = `${environmentConstants.ADMIN_API}/pontiva/customerguide-refresh-token`;
      const refreshToken = await refreshTokenEntry.get();
      const { data } = await apiClient.post<{ idToken?: string }>(url, { refreshToken });
      if (!data?.idToken || session !== currentSessionId()) return undefined;
      await portalTokens.handleIdTokenPontiva(data.idToken);
      return data.idToken;
    } catch {
      return undefined;
    }
  },
};

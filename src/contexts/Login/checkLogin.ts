import { handleLogout } from './handleLogout';
import { setLogin, whileLoading } from './loginSession';
import { masterDataService } from '@/services/masterData';
import { userTokenStore } from '@/services/session/userTokenStore';

/**
 * The e-mail behind the stored token, as the platform knows it; nothing without a live session. A
 * token that the platform has forgotten is logged out, a failed call logs nobody out.
 */
export const checkLogin = (): Promise<string | undefined> =>
  whileLoading(async () => {
    try {
      return await askWhoIsLoggedIn();
    } catch {
      return undefined;
    }
  });

async function askWhoIsLoggedIn(): Promise<string | undefined> {
  const token = await userTokenStore.getToken();
  if (!token) return undefined;
  const { user } = await masterDataService.getUserLogged();
  // A logout or another login came first: the answer is about somebody who has gone.
  if ((await userTokenStore.getToken()) !== token) return askWhoIsLoggedIn();
  if (user) setLogin(user);
  else await handleLogout(false, token);
  return user;
}

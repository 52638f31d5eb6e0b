import { CODE_NOT_SENT_MESSAGE } from '@/contexts/SignUp/signUpMessages';
import { handleSendCodeEmail, setUserDataLogin } from '@/contexts/SignUp/SignUpProvider';
import { isHttpError } from '@/platform/http';
import {
  LOGIN_MAX_RETRIES_MESSAGE,
  proxyMaxRetriesClient,
} from '@/services/http/proxyMaxRetriesClient';
import { masterDataService } from '@/services/customers/masterData';
import { pathSegment } from '@/utils/pathSegment';

/** Unlike the login, the recovery also honours `userCanLogIn` in a successful response. */
async function isBlocked(email: string): Promise<boolean> {
  try {
    const url = `/max-retries/user-can-login?email=${pathSegment(email)}`;
    return (await proxyMaxRetriesClient.get(url)).data?.userCanLogIn === false;
  } catch (error) {
    return isHttpError(error) && error.response?.status === 429;
  }
}

/** Checks the account and e-mails the code. Resolves to the reason if the recovery can't start. */
export async function startRecovery(email: string): Promise<string | undefined> {
  try {
    const record = await masterDataService.getDocuments(email);
    if (!Object.keys(record).length) return 'E-mail não cadastrado, crie uma conta no aplicativo';
    if (await isBlocked(email)) return LOGIN_MAX_RETRIES_MESSAGE;
    await handleSendCodeEmail({ email });
    setUserDataLogin({ email, password: '' });
    return undefined;
  } catch {
    return CODE_NOT_SENT_MESSAGE;
  }
}

import { setUserToken } from './loginSession';
import { storeLoginToken } from './storeLoginToken';
import { saveTokenDito } from '@/services/crm/crm';
import {
  AUTH_STATUS_LOGIN_MAX_RETRIES,
  LOGIN_MAX_RETRIES_MESSAGE,
} from '@/services/identity/loginLimiter';
import { masterDataService, type CustomerRecord } from '@/services/customers/masterData';
import { CustomerLeftError } from '@/services/http/customerRequest';
import { sendLog } from '@/services/admin/sendLog';
import { biometricCredentials, type Credentials } from '@/services/session/biometricCredentials';
import {
  beginSessionChange,
  forgetCustomer,
  isOtherCustomer,
  sameCustomer,
} from '@/services/session/currentCustomer';
import { handleLogin, type LoginAnswer } from '@/services/identity/handleLogin';
import { userTokenStore } from '@/services/session/userTokenStore';
import { extractNumbers } from '@/utils/formatters';
import { wait } from '@/utils/time';

// The steps of a password login. The login page and the login sheet run them in different orders.

/** Its message is shown to the customer. */
export class LoginRefused extends Error {}

const WRONG_CREDENTIALS = 'Usuário e/ou senha inválidos!';

const REFUSALS: Record<string, string> = {
  [AUTH_STATUS_LOGIN_MAX_RETRIES]: LOGIN_MAX_RETRIES_MESSAGE,
  WrongCredentials: WRONG_CREDENTIALS,
  BlockedUser: 'Você digitou uma senha incorreta 5 vezes. Seu usuário foi bloqueado por uma hora.',
};

/** Logs in on the platform without changing the session. Throws `LoginRefused` for a refusal. */
export async function checkPassword(
  { email, password }: Credentials,
  noResponseMessage = WRONG_CREDENTIALS,
): Promise<LoginAnswer> {
  const { data } = await handleLogin(email, password);
  const refusal = data ? REFUSALS[data.authStatus ?? ''] : noResponseMessage;
  if (refusal || !data) throw new LoginRefused(refusal);
  return data;
}

/** Logs in on the platform, stores the token and returns the `authStatus`. */
export async function openSession(
  { email, password }: Credentials,
  noResponseMessage?: string,
): Promise<string | undefined> {
  const login = beginSessionChange(email);
  const data = await checkPassword({ email, password }, noResponseMessage);
  const token = data.authCookie?.Value;
  if (!token) throw new LoginRefused();
  await storeLoginToken(email, token, login);
  setUserToken(token);
  return data.authStatus;
}

/** How often an empty search is repeated: it finds a new customer's record seconds late. */
const REPEATED_SEARCHES = 3;
const SEARCH_PAUSE_MS = 1000;

async function findRecord(login: string): Promise<CustomerRecord> {
  for (let search = 0; ; search += 1) {
    const record = await masterDataService.getDocuments(login);
    if (Object.keys(record).length || search === REPEATED_SEARCHES) return record;
    await wait(SEARCH_PAUSE_MS);
  }
}

/** Loads the session's customer. Without a customer record, the login is undone. */
export async function loadCustomer(): Promise<{ login: string; record: CustomerRecord }> {
  const isSameCustomer = sameCustomer();
  const { user: login } = await masterDataService.getUserLogged();
  const record = login ? await findRecord(login) : {};
  // The search takes seconds, and another customer may have logged in.
  if (!isSameCustomer()) throw new CustomerLeftError();
  if (login && Object.keys(record).length) return { login, record };

  await Promise.all([userTokenStore.removeToken(), forgetCustomer()]);
  throw new LoginRefused(WRONG_CREDENTIALS);
}

/** A secondary step must not fail a successful login. */
async function logFailureOf(purpose: string, work: () => Promise<unknown>): Promise<void> {
  try {
    await work();
  } catch (error) {
    sendLog(error, purpose);
  }
}

/** Registers the device's push token with the CRM. */
export const registerPushToken = ({ document }: CustomerRecord) =>
  logFailureOf('Registrar o aparelho no CRM após login', async () => {
    const cpf = extractNumbers(document);
    if (cpf) await saveTokenDito(cpf);
  });

/** Stores the credentials for biometric login, unless another customer has logged in meanwhile. */
export const keepCredentials = (credentials: Credentials) =>
  logFailureOf('Guardar credenciais após login', async () => {
    if (!isOtherCustomer(credentials.email)) await biometricCredentials.save(credentials);
  });

import type { InternalAxiosRequestConfig } from 'axios';
import { LIMIT } from '../http/limits';
import { buildSettings, environmentConstants } from '@/config/environmentConstants';
import { createHttpClient } from '@/platform/http';
import { notifications } from '@/platform/notifications';

const SHA1_SIGNATURE = buildSettings.CRM_SIGNATURE;
const PLATFORM_API_KEY = buildSettings.CRM_API_KEY;

const signature = { sha1_signature: SHA1_SIGNATURE, platform_api_key: PLATFORM_API_KEY };

/** Signs the query of a GET and the body of anything else; the caller's own fields win. */
function sign(config: InternalAxiosRequestConfig): InternalAxiosRequestConfig {
  const signed = config.method?.toLowerCase() === 'get' ? 'params' : 'data';
  config[signed] = { ...signature, ...config[signed] };
  return config;
}

function crmClient(baseURL: string) {
  const client = createHttpClient({ ...LIMIT, baseURL });
  client.interceptors.request.use(sign);
  return client;
}

/** The CRM's user API. A customer is identified by the digits of the CPF. */
export const API_DITO_USERS = crmClient(environmentConstants.DITO_API);

/** The CRM's push messages. */
export const API_DITO_NOTIFICATION = crmClient(environmentConstants.DITO_NOTIFICATION_API);

interface CrmProfile {
  firstName: string;
  lastName: string;
  email: string;
  phone: string;
  isLGPDOptIn: boolean;
}

/** Creates or updates the customer's profile, and returns the `data` entry of the response. */
export async function saveUserDataDito(profile: CrmProfile, cpf: string): Promise<unknown> {
  const { firstName, lastName, email, phone, isLGPDOptIn } = profile;
  const data = JSON.stringify({ Telefone: phone, opt_in: isLGPDOptIn ? 'sim' : 'não' });
  const user_data = { name: `${firstName} ${lastName}`, email, data };
  return (await API_DITO_USERS.post(`users/portal/${cpf}/signup`, { user_data })).data?.data;
}

/** Registers the device's push token. Sends nothing without one, as in a browser. */
export async function saveTokenDito(cpf: string): Promise<void> {
  const token = await notifications.token();
  if (!token) return;
  const device = { id_type: 'id', token, platform: 'Android' };
  await API_DITO_NOTIFICATION.post(`users/${cpf}/zuvido-tokens`, device);
}

import { apiClient } from '../http/apiClient';
import { read, record } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';

/** Texts only: converted from a number, an incomplete version would lock the customer out. */
const version = (value: unknown) => (typeof value === 'string' ? value : undefined);
const appVersion = record({ versions: record({ android: version, ios: version }) });

/** The app's latest published version for each system. */
export async function getPublishedVersions() {
  const { data } = await apiClient.get(`${environmentConstants.ADMIN_API}/super-app/app-version`);
  return read(appVersion, data).versions ?? {};
}

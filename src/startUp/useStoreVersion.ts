import { environmentConstants } from '@/config/environmentConstants';
import { apiClient } from '@/services/http/apiClient';
import { read, record } from '@/services/http/read';
import { useLoad } from '@/stores/useLoad';
import { IS_IOS } from '@/theme/isIos';
import { appManifest } from '@/utils/appManifest';
import { validateIfAppNeedsToUpdate } from '@/utils/version';

/** Texts only: converted from a number, an incomplete version would lock the customer out. */
const version = (value: unknown) => (typeof value === 'string' ? value : undefined);
const appVersion = record({ versions: record({ android: version, ios: version }) });

async function isOutdated(): Promise<boolean> {
  const { data } = await apiClient.get(`${environmentConstants.ADMIN_API}/super-app/app-version`);
  const { versions = {} } = read(appVersion, data);
  const published = IS_IOS ? versions.ios : versions.android;
  return !!published && validateIfAppNeedsToUpdate(appManifest.version, published);
}

/**
 * Whether the customer must update the app. False when the request fails, and when the response has
 * no version for this system.
 */
export const useStoreVersion = (): boolean => useLoad(isOutdated, []).data ?? false;

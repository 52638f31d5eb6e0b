import { environmentConstants } from '@/config/environmentConstants';
import { apiClient } from '@/services/http/apiClient';
import { useLoad } from '@/stores/useLoad';
import { IS_IOS } from '@/theme/isIos';
import { appManifest } from '@/utils/appManifest';
import { validateIfAppNeedsToUpdate } from '@/utils/version';

async function isOutdated(): Promise<boolean> {
  const { data } = await apiClient.get<{ versions: { android?: string; ios?: string } }>(
    `${environmentConstants.ADMIN_API}/super-app/app-version`,
  );
  const published = IS_IOS ? data.versions.ios : data.versions.android;
  return !!published && validateIfAppNeedsToUpdate(appManifest.version, published);
}

/**
 * Whether the customer must update the app. False when the request fails, and when the response has
 * no version for this system.
 */
export const useStoreVersion = (): boolean => useLoad(isOutdated, []).data ?? false;

import { environmentConstants } from '@/config/environmentConstants';
import { apiClient } from '@/services/http/apiClient';
import { useLoad } from '@/stores/useLoad';
import { appManifest } from '@/utils/appManifest';
import { validateIfAppNeedsToUpdate } from '@/utils/version';

async function isOutdated(): Promise<boolean> {
  const { data } = await apiClient.get<{ versions: { android: string } }>(
    `${environmentConstants.ADMIN_API}/super-app/app-version`,
  );
  return validateIfAppNeedsToUpdate(appManifest.version, data.versions.android);
}

/** Whether the customer must update the app. False when the request fails. */
export const useStoreVersion = (): boolean => useLoad(isOutdated, []).data ?? false;

import { IS_IOS } from '@/platform/isIos';
import { getPublishedVersions } from '@/services/admin/appVersion';
import { useLoad } from '@/stores/useLoad';
import { appManifest } from '@/utils/appManifest';
import { validateIfAppNeedsToUpdate } from '@/utils/version';

async function isOutdated(): Promise<boolean> {
  const { android, ios } = await getPublishedVersions();
  const published = IS_IOS ? ios : android;
  return !!published && validateIfAppNeedsToUpdate(appManifest.version, published);
}

/**
 * Whether the customer must update the app. False when the request fails, and when the response has
 * no version for this system.
 */
export const useStoreVersion = (): boolean => useLoad(isOutdated, []).data ?? false;

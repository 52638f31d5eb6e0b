import { useEffect, useState } from 'react';
import { environmentConstants } from '@/config/environmentConstants';
import { apiClient } from '@/services/http/apiClient';
import { appManifest } from '@/utils/appManifest';
import { validateIfAppNeedsToUpdate } from '@/utils/version';

async function getAppVersionsInStore(): Promise<{ versions: { android: string } }> {
  const { data } = await apiClient.get(`${environmentConstants.ADMIN_API}/super-app/app-version`);
  return data;
}

/** Whether this version is no longer served. Who can't be asked says no. */
export function useStoreVersion(): boolean {
  const [mustUpdate, setMustUpdate] = useState(false);
  useEffect(() => {
    getAppVersionsInStore()
      .then(({ versions }) =>
        setMustUpdate(validateIfAppNeedsToUpdate(appManifest.version, versions.android)),
      )
      .catch(() => setMustUpdate(false));
  }, []);
  return mustUpdate;
}

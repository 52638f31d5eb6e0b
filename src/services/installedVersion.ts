import { appVersion } from '@/platform/appVersion';
import { appManifest } from '@/utils/appManifest';

/** "2.30.0 (123)": the store's build number counts in thousands. */
export const installedVersion = `${appManifest.version} (${appVersion.buildNumber.slice(0, -3)})`;

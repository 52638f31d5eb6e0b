import { appVersion } from './';
import { appManifest } from '@/utils/appManifest';

/** For example "2.30.0 (123)". The last three digits of the build number are dropped. */
export const installedVersion = `${appManifest.version} (${appVersion.buildNumber.slice(0, -3)})`;

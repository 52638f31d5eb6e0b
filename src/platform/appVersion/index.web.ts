import type { AppVersion } from './types';
import { appManifest } from '@/utils/appManifest';

// The number that app.config.ts gives the phone builds.
export const appVersion: AppVersion = { buildNumber: `${appManifest.build_ios}000` };

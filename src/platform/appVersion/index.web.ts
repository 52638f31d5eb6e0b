import type { AppVersion } from './types';

export const appVersion: AppVersion = { buildNumber: '' };

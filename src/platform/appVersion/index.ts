import { nativeBuildVersion } from 'expo-application';
import type { AppVersion } from './types';

export const appVersion: AppVersion = { buildNumber: nativeBuildVersion ?? '' };

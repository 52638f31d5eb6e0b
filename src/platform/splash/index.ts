import { hide, preventAutoHideAsync } from 'expo-splash-screen';
import type { Splash } from './types';

// It would go as soon as the first view is drawn.
void preventAutoHideAsync();

export const splash: Splash = { covers: true, hide };

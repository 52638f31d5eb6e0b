import { hide, preventAutoHideAsync } from 'expo-splash-screen';
import type { Splash } from './types';

// By default the splash screen hides as soon as the first view renders.
void preventAutoHideAsync();

export const splash: Splash = { covers: true, hide };

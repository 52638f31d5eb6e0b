import type { NavigationState } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { navigationRef } from '@/navigation/navigationRef';

const HOME = ['homepage', 'home', 'initial'];

/** Whether the home screen is focused. A navigator without state yet counts as being on it. */
function readIsHomeScreenVisible(): boolean {
  if (!navigationRef.isReady()) return false;
  let state: NavigationState | undefined = navigationRef.getRootState();
  for (const name of HOME) {
    const route = state?.routes?.[state.index ?? 0];
    if (!route) return true;
    if (route.name !== name) return false;
    state = route.state as NavigationState | undefined;
  }
  return true;
}

function subscribe(onChange: () => void): () => void {
  const endState = navigationRef.addListener('state', onChange);
  const endReady = navigationRef.addListener('ready', onChange);
  return () => {
    endState();
    endReady();
  };
}

/** Always false while `isAsked` is false, so that navigating causes no needless re-render. */
export const useHomeScreenVisible = (isAsked: boolean) =>
  useSyncExternalStore(subscribe, () => isAsked && readIsHomeScreenVisible());

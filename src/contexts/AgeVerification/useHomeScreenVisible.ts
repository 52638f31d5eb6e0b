import type { NavigationState } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { navigationRef } from '@/navigation/navigationRef';

const HOME = ['homepage', 'home', 'initial'];

/** Whether the home feed is in front; a tab that has not been built yet will begin with it. */
export function readIsHomeScreenVisible(): boolean {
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

/** False while nobody waits for the answer, so that a tap which leaves the home draws nothing for it. */
export const useHomeScreenVisible = (isAsked: boolean) =>
  useSyncExternalStore(subscribe, () => isAsked && readIsHomeScreenVisible());

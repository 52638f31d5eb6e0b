import { createNavigationContainerRef } from '@react-navigation/native';
import type { Places } from './params';
import { clock } from '@/utils/clock';

/** The navigation container, while `Routes` is mounted. */
export const navigationRef = createNavigationContainerRef<Places>();

const RETRY_MS = 500;
const TRIES = 4;

/**
 * Navigates from outside a screen. Without a container (at start-up, offline) it retries for 1.5
 * seconds and then drops the navigation.
 */
export function navigate<Name extends keyof Places>(name: Name, params?: Places[Name]): void {
  deliver(name, params, 1);
}

function deliver(name: string, params: object | undefined, attempt: number): void {
  if (navigationRef.isReady()) {
    (navigationRef.navigate as (name: string, params?: object) => void)(name, params);
  } else if (attempt < TRIES) {
    clock.after(RETRY_MS, () => deliver(name, params, attempt + 1));
  }
}

/**
 * Marks the page that is showing. The returned function tells whether the customer has left it, so
 * that a late response doesn't take him away from where he went.
 */
export function markPage(): () => boolean {
  const showing = () =>
    navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined;
  const page = showing();
  // A launch has no page yet, and its first one has nothing to go back to.
  return () => (page ? showing() !== page : navigationRef.isReady() && navigationRef.canGoBack());
}

import { useEffect, useId, useSyncExternalStore } from 'react';
import { observed } from '@/platform/observed';

/** Returns a hook that is true in only one of its callers: the last one that became active. */
export function createTopmostHook() {
  const hosts = observed<readonly string[]>([]);

  return function useIsTopmost(isActive = true): boolean {
    const id = useId();
    useEffect(() => {
      if (!isActive) return;
      hosts.set([...hosts.current(), id]);
      return () => hosts.set(hosts.current().filter((host) => host !== id));
    }, [id, isActive]);
    return useSyncExternalStore(hosts.subscribe, () => hosts.current().at(-1) === id);
  };
}

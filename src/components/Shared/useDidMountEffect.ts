import { useEffect, useRef, type DependencyList } from 'react';

/** Runs when the dependencies change, but not for the first render. */
export function useDidMountEffect(effect: () => unknown, dependencies: DependencyList): void {
  const isMounted = useRef(false);
  useEffect(() => {
    if (isMounted.current) effect();
    isMounted.current = true;
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, dependencies);
}

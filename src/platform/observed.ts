/** An observable value in the form that React's useSyncExternalStore takes. */
export function observed<T>(value: T) {
  const listeners = new Set<() => void>();
  return {
    current: () => value,
    set(next: T) {
      value = next;
      listeners.forEach((listener) => listener());
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

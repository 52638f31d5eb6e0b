import type * as Zustand from 'zustand';

const stores: Zustand.StoreApi<unknown>[] = [];

/** zustand with a `create` that records every global store, for `resetStores`. */
export function trackStores(zustand: typeof Zustand) {
  function create(initializer: Zustand.StateCreator<unknown>) {
    const store = zustand.create(initializer);
    stores.push(store);
    return store;
  }
  return {
    ...zustand,
    create: (initializer?: Zustand.StateCreator<unknown>) =>
      initializer ? create(initializer) : create,
  };
}

/** Runs before every test. */
export function resetStores(): void {
  for (const store of stores) store.setState(store.getInitialState(), true);
}

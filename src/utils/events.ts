type Listener = () => void;

const subscriptions = new Map<string, { listener: Listener }[]>();

/** The app-wide event emitter. Listeners run synchronously, in subscription order. */
export const events = {
  /** Returns the unsubscribe function. */
  on(name: string, listener: Listener): () => void {
    const subscription = { listener };
    subscriptions.set(name, [...(subscriptions.get(name) ?? []), subscription]);
    return () => {
      const others = subscriptions.get(name)?.filter((each) => each !== subscription) ?? [];
      subscriptions.set(name, others);
    };
  },

  emit(name: string): void {
    subscriptions.get(name)?.forEach(({ listener }) => listener());
  },
};

type Listener = () => void;

const subscriptions = new Map<string, { listener: Listener }[]>();

/** The app-wide emitter: listeners run inside `emit`, in the order in which they came. */
export const events = {
  /** Gives back what ends the subscription. */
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

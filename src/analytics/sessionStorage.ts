const entries = new Map<string, string>();

/** Texts that the app remembers while it runs. Nothing is persisted. */
export const sessionStorage = {
  getItem: (key: string): string | undefined => entries.get(key),
  setItem: (key: string, value: string) => void entries.set(key, value),
};

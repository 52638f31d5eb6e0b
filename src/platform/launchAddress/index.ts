import { Linking } from 'react-native';

/** The links that open the app. In a browser: the address at which the page was loaded. */
export const launchAddress = {
  /** The link that started the app, if one did. */
  first: async (): Promise<string | null> => (await Linking.getInitialURL()) ?? null,
  /** Links opened while the app runs (never in a browser). Returns an unsubscribe function. */
  onOpen(listener: (address: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};

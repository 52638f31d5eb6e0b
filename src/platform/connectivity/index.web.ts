import type { Connectivity } from './types';

export const connectivity: Connectivity = {
  isConnected: async () => navigator.onLine,
  watch(listener) {
    const tell = () => listener(navigator.onLine);
    tell();
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    return () => {
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};

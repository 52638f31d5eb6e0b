import { sendLog } from '../admin/sendLog';

type Listener = (customer: { userLogin: string }) => unknown;

const listeners = new Set<Listener>();

/** Loads that features start after a login. They are not awaited. */
export const sessionStart = {
  /** Returns the unsubscribe function. */
  onSessionStart(listener: Listener): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },

  run(userLogin: string): void {
    listeners.forEach(async (listener) => {
      try {
        await listener({ userLogin });
      } catch (error) {
        sendLog(error, 'Erro ao carregar dados da sessão');
      }
    });
  },
};

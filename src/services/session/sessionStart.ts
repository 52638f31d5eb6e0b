import { sendLog } from '../sendLog';

type Begin = (customer: { userLogin: string }) => unknown;

const begins = new Set<Begin>();

/** What features load for a customer as soon as he is logged in; nobody waits for it. */
export const sessionStart = {
  /** Gives back what ends the registration. */
  onSessionStart(begin: Begin): () => void {
    begins.add(begin);
    return () => void begins.delete(begin);
  },

  run(userLogin: string): void {
    begins.forEach(async (begin) => {
      try {
        await begin({ userLogin });
      } catch (error) {
        sendLog(error, 'Erro ao carregar dados da sessão');
      }
    });
  },
};

import { sendLog } from '../sendLog';

type CleanUp = () => unknown;

const cleanUps = new Set<CleanUp>();

/**
 * Clean-ups that run when the customer's token is removed: at logout, and before a renewal, which
 * may log in another customer. Register from a module that loads with the app if the data is
 * persisted, since a lazy screen may never have been loaded.
 */
export const sessionCleanUp = {
  /** Returns the unsubscribe function. */
  onSessionEnd(cleanUp: CleanUp): () => void {
    cleanUps.add(cleanUp);
    return () => void cleanUps.delete(cleanUp);
  },

  /** Runs the clean-ups one by one in order of registration. A failure does not stop the rest. */
  async run(): Promise<void> {
    for (const cleanUp of cleanUps) {
      try {
        await cleanUp();
      } catch (error) {
        sendLog(error, 'Erro ao limpar dados da sessão');
      }
    }
  },
};

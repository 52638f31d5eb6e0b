import { sendLog } from '../sendLog';

type CleanUp = () => unknown;

const cleanUps = new Set<CleanUp>();

/**
 * What features must forget when the customer's token goes: at a logout, and also while an expired
 * session is renewed, since nobody knows yet whose finger that will be. A feature registers itself
 * where it is loaded with the app, never behind a screen that may not have been opened.
 */
export const sessionCleanUp = {
  /** Gives back what ends the registration. */
  onSessionEnd(cleanUp: CleanUp): () => void {
    cleanUps.add(cleanUp);
    return () => void cleanUps.delete(cleanUp);
  },

  /** In order of registration, each waited for; one that fails does not keep the next from it. */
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

type Status = 'idle' | 'prompting' | 'done';

let status: Status = 'idle';
let inFlight: Promise<boolean> | null = null;
let queuedEmail: string | null = null;

function reset(): void {
  status = 'idle';
  inFlight = null;
  queuedEmail = null;
}

async function settle(attempt: () => Promise<boolean>): Promise<boolean> {
  const succeeded = await attempt().catch(() => false);
  status = succeeded ? 'idle' : 'done';
  inFlight = null;
  return succeeded;
}

/**
 * Allows one biometric prompt at a time across automatic logins and the session renewal. "done"
 * means that a prompt was refused or failed: there is no other until the next login.
 */
export const automaticBiometricPrompt = {
  getAutomaticBiometricPromptStatus: () => status,

  /** Runs the attempt, or shares the outcome of the one on screen. */
  async startAutomaticBiometricPrompt(attempt: () => Promise<boolean>): Promise<boolean> {
    if (status === 'done') return false;
    if (inFlight) return inFlight;
    status = 'prompting';
    inFlight = settle(attempt);
    return inFlight;
  },

  /** The outcome of the prompt on screen; null when there is none to join. */
  joinAutomaticBiometricPrompt(): Promise<boolean> | null {
    return status === 'done' ? Promise.resolve(false) : inFlight;
  },

  releaseAutomaticBiometricPromptLock(): void {
    if (status === 'done') reset();
  },

  resetAutomaticBiometricPromptSession: reset,

  /** Queues the marketing sync so that it runs once, whichever caller finishes the login. */
  queueInsiderSyncAfterBiometricLogin(email: string): void {
    queuedEmail = email;
  },

  consumeInsiderSyncAfterBiometricLogin(): string | null {
    const email = queuedEmail;
    queuedEmail = null;
    return email;
  },
};

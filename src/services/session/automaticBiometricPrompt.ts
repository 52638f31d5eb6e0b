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
 * One biometric prompt at a time for every screen's automatic login and for the session's renewal.
 * "done" means that the customer has refused or failed once: nobody asks again until he logs in.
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

  /** Whose marketing profile is to follow the login, once, whoever finishes it. */
  queueInsiderSyncAfterBiometricLogin(email: string): void {
    queuedEmail = email;
  },

  consumeInsiderSyncAfterBiometricLogin(): string | null {
    const email = queuedEmail;
    queuedEmail = null;
    return email;
  },
};

import { biometricSettings } from './biometricSettings';
import { customerKey, isOtherCustomer } from './currentCustomer';
import { secureStore } from '@/platform/secureStore';
import type { SecureEntry } from '@/platform/secureStore/emptyAfterReinstall';
import { events } from '@/utils/events';

export const CREDENTIALS_SAVED_EVENT = 'CREDENTIALS_SAVED';

export interface Credentials {
  email: string;
  password: string;
}

const EMAIL: SecureEntry = '@myApp:biometricEmail';
const PASSWORD: SecureEntry = '@myApp:biometricPass';

/** The last successful login by e-mail and password, in the phone's secure store. */
export const biometricCredentials = {
  /**
   * Undefined when either value is missing. They outlive a logout, and the next customer's may not
   * have been stored, so they also read as missing while another customer is logged in.
   */
  async read(): Promise<Credentials | undefined> {
    const email = await secureStore.get(EMAIL);
    const password = await secureStore.get(PASSWORD);
    return email && password && !isOtherCustomer(email) ? { email, password } : undefined;
  },

  /**
   * Turns biometric login off when it was another customer's: a finger that this phone knows must
   * not open the account of whoever logs in on it. The offer after the login asks him.
   */
  async save({ email, password }: Credentials): Promise<void> {
    const former = await secureStore.get(EMAIL).catch(() => null);
    if (former && customerKey(former) !== customerKey(email)) {
      await biometricSettings.setEnabled(false);
    }
    await secureStore.set(EMAIL, email);
    await secureStore.set(PASSWORD, password);
    events.emit(CREDENTIALS_SAVED_EVENT);
  },
};

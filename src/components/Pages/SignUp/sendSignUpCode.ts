import { EVENT_REGISTRATION, trackEvent } from '@/analytics/attributionBridge';
import {
  handleSendCodeEmail,
  setUserDataLogin,
  type UserDataLogin,
} from '@/contexts/SignUp/SignUpProvider';

/** E-mails the code and keeps the record for the code step. */
export async function sendSignUpCode(record: UserDataLogin): Promise<void> {
  await handleSendCodeEmail(record);
  trackEvent(EVENT_REGISTRATION, { email: record.email });
  setUserDataLogin(record);
}

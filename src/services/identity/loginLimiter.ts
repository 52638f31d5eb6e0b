import { LIMIT } from '../http/limits';
import { proxyMaxRetriesClient } from '../http/proxyMaxRetriesClient';
import { sendLog } from '../admin/sendLog';
import { isHttpError } from '@/platform/http';
import { pathSegment } from '@/utils/pathSegment';

type Operation = 'user-can-login' | 'on-attempt-failure' | 'on-attempt-success';

const callLimiter = (operation: Operation, login: string) =>
  proxyMaxRetriesClient.get(`/max-retries/${operation}?email=${pathSegment(login)}`, LIMIT);

/** An unreachable limiter does not block the login. */
export async function isLoginBlocked(email: string): Promise<boolean> {
  const login = email.trim();
  if (!login) return false;
  try {
    await callLimiter('user-can-login', login);
  } catch (error) {
    if (isHttpError(error) && error.response?.status === 429) return true;
    sendLog(error, 'max-retries user-can-login');
  }
  return false;
}

async function notify(operation: Operation, email: string): Promise<void> {
  const login = email.trim();
  if (!login) return;
  await callLimiter(operation, login).catch((error) => sendLog(error, `max-retries ${operation}`));
}

export const notifyOnLoginAttemptFailure = (email: string) => notify('on-attempt-failure', email);
export const notifyOnLoginAttemptSuccess = (email: string) => notify('on-attempt-success', email);

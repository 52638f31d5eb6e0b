import { proxyMaxRetriesClient } from '../http/proxyMaxRetriesClient';
import { sendLog } from '../sendLog';
import { isHttpError } from '@/platform/http';
import { pathSegment } from '@/utils/pathSegment';

type Operation = 'user-can-login' | 'on-attempt-failure' | 'on-attempt-success';

/** Tells or asks the limiter; an unreachable one stops nobody. */
async function tell(operation: Operation, email: string): Promise<{ blocked: boolean }> {
  const login = email.trim();
  if (!login) return { blocked: false };
  try {
    await proxyMaxRetriesClient.get(`/max-retries/${operation}?email=${pathSegment(login)}`);
    return { blocked: false };
  } catch (error) {
    if (isHttpError(error) && error.response?.status === 429) return { blocked: true };
    sendLog(error, `max-retries ${operation}`);
    return { blocked: false };
  }
}

export const isLoginBlocked = async (email: string) =>
  (await tell('user-can-login', email)).blocked;

export async function notifyOnLoginAttemptFailure(email: string): Promise<void> {
  await tell('on-attempt-failure', email);
}

export async function notifyOnLoginAttemptSuccess(email: string): Promise<void> {
  await tell('on-attempt-success', email);
}

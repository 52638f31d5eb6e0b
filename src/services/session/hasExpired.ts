import { clock } from '@/utils/clock';

/** Whether a token says itself that its time is over. One that names no time is taken as good. */
export function hasExpired(token: string): boolean {
  try {
    const payload = token.split('.')[1]!.replaceAll('-', '+').replaceAll('_', '/');
    return JSON.parse(atob(payload)).exp * 1000 <= clock.now();
  } catch {
    return false;
  }
}

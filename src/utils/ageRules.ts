import { parseDateOnly } from './formatters';
import { clock } from './clock';

export const MINIMUM_AGE = 18;

/** What the age rules read of a customer's record. */
export interface AgeData {
  isCorporate?: boolean | null;
  /** "verified", "mismatch", "blocked"…, possibly with something behind it. */
  ageVerificationStatus?: string | null;
  /** The day of the eighteenth birthday, where the back end knows it. */
  ageAdultSince?: string | null;
  birthDate?: string | null;
  /** The document against which the age was verified. */
  ageVerifiedDocument?: string | null;
}

export type PurchaseRestriction = 'unverified' | 'underage' | null;

/** A birthday on 29 February comes on 1 March in a common year. */
function wholeYears(from: Date, to: Date): number {
  const dayOfYear = (date: Date) => date.getMonth() * 100 + date.getDate();
  const isBeforeBirthday = dayOfYear(to) < dayOfYear(from);
  return to.getFullYear() - from.getFullYear() - (isBeforeBirthday ? 1 : 0);
}

export const isAdult = (birthDate: Date, now = new Date(clock.now())): boolean =>
  wholeYears(birthDate, now) >= MINIMUM_AGE;

export function isUnderageBirthDate(
  dateText?: string | null,
  now = new Date(clock.now()),
): boolean {
  const birthDate = parseDateOnly(dateText);
  return birthDate !== null && !isAdult(birthDate, now);
}

export function isUnderageUser(user?: AgeData | null, now = new Date(clock.now())): boolean {
  const adultSince = parseDateOnly(user?.ageAdultSince);
  return adultSince ? now < adultSince : isUnderageBirthDate(user?.birthDate, now);
}

export const isAgeVerificationBlocked = (status?: string | null): boolean =>
  status?.startsWith('blocked') ?? false;

export const isAgeVerificationPending = (status?: string | null): boolean =>
  isAgeVerificationBlocked(status) || (status?.startsWith('mismatch') ?? false);

/** Whether the customer may no longer change the birth date. */
export const isAgeDataLocked = (user?: AgeData | null): boolean =>
  Boolean(user?.ageVerifiedDocument) ||
  user?.ageVerificationStatus === 'verified' ||
  isAgeVerificationBlocked(user?.ageVerificationStatus);

export function getPurchaseRestriction(
  user?: AgeData | null,
  now = new Date(clock.now()),
): PurchaseRestriction {
  if (!user?.isCorporate && isAgeVerificationPending(user?.ageVerificationStatus)) {
    return 'unverified';
  }
  return isUnderageUser(user, now) ? 'underage' : null;
}

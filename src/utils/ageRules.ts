import { parseDateOnly } from './formatters';
import { clock } from './clock';

const MINIMUM_AGE = 18;

/** The fields of a customer's record that the age rules read. */
export interface AgeData {
  isCorporate?: boolean | null;
  /** "verified", "mismatch", "blocked" and so on, possibly with a suffix. */
  ageVerificationStatus?: string | null;
  /** The date of the eighteenth birthday, when the back end has it. */
  ageAdultSince?: string | null;
  birthDate?: string | null;
  /** The document against which the age was verified. */
  ageVerifiedDocument?: string | null;
}

export type PurchaseRestriction = 'unverified' | 'underage' | null;

/** A birthday on 29 February counts as 1 March in a non-leap year. */
function wholeYears(from: Date, to: Date): number {
  const dayOfYear = (date: Date) => date.getMonth() * 100 + date.getDate();
  const isBeforeBirthday = dayOfYear(to) < dayOfYear(from);
  return to.getFullYear() - from.getFullYear() - (isBeforeBirthday ? 1 : 0);
}

export const isAdult = (birthDate: Date, now = new Date(clock.now())): boolean =>
  wholeYears(birthDate, now) >= MINIMUM_AGE;

function isUnderageBirthDate(dateText?: string | null, now = new Date(clock.now())): boolean {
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

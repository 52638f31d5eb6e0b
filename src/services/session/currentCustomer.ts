import { create } from 'zustand';
import { printError } from '@/utils/printError';

/**
 * The logged-in customer's e-mail in lower case, or '' for a guest. The login session writes it.
 * It does not change while an expired token is renewed or the offline screen is shown.
 */
export const useCurrentCustomer = create(() => '');

export const customerKey = (email: string) => email.trim().toLowerCase();

export const isOtherCustomer = (email: string) =>
  !['', customerKey(email)].includes(useCurrentCustomer.getState());

/**
 * Changes at every login and logout. Unlike the e-mail, it does not change when the owner of a
 * stored token becomes known at start-up.
 */
let session = 0;

/**
 * Call before a request. The returned function turns false as soon as a logout starts or another
 * customer logs in. It stays true while an expired token is renewed.
 */
export function sameCustomer(): () => boolean {
  const before = session;
  return () => session === before;
}

let sessionChanges = 0;
let latestChange = { number: 0, email: '' };

/**
 * Call before the request of a login, or at a logout by hand, which has no e-mail. Responses can
 * arrive in another order than the customers asked for them, and only the latest wish counts.
 */
export function beginSessionChange(email = '') {
  const change = { number: ++sessionChanges, email: customerKey(email) };
  return {
    /**
     * Whether a later login of somebody else, or a later logout, has taken effect. Whoever uses the
     * app now must find neither this login nor its error message.
     */
    isOutdated: () => latestChange.number > change.number && latestChange.email !== change.email,

    takeEffect(): void {
      if (change.number > latestChange.number) latestChange = change;
    },
  };
}

export type SessionChange = ReturnType<typeof beginSessionChange>;

/** How often a customer has left. */
let departures = 0;

/**
 * `sameCustomer` for the outcome of something that a guest can order: he may log in before the
 * response arrives, and it still concerns him.
 */
export function sameVisitor(): () => boolean {
  const before = departures;
  return () => departures === before;
}

type CleanUp = () => unknown;

const cleanUps = new Set<{ cleanUp: CleanUp }>();

/**
 * Registers what must go with the customer: it runs when a logout starts, and when another customer
 * logs in without one. Stored entries need no clean-up of their own: see `customerStore`. Returns
 * the unsubscribe function.
 */
export function onCustomerLeft(cleanUp: CleanUp): () => void {
  const registration = { cleanUp };
  cleanUps.add(registration);
  return () => void cleanUps.delete(registration);
}

/** All clean-ups start at once, so that no render mixes two customers. Never rejects. */
async function runCleanUps(): Promise<void> {
  departures += 1;
  await Promise.all(
    [...cleanUps].map(async ({ cleanUp }) => {
      try {
        await cleanUp();
      } catch (error) {
        printError('Erro ao limpar dados da sessão:', error);
      }
    }),
  );
}

/** Ends the session, also one whose customer was never identified. Never rejects. */
export function forgetCustomer(): Promise<void> {
  session += 1;
  useCurrentCustomer.setState('', true);
  return runCleanUps();
}

/** Call when a guest logs in: what he has typed or chosen stays, what he has requested is dropped. */
export function endGuestSession(): void {
  session += 1;
}

export function setCurrentCustomer(email: string): void {
  const isOther = isOtherCustomer(email);
  if (isOther) session += 1;
  useCurrentCustomer.setState(customerKey(email), true);
  if (isOther) void runCleanUps();
}

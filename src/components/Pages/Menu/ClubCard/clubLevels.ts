/*
 * Turns a customer's club balance and the reward prices into the level below, the level above and
 * the progress between them. `loadClubLevels` fetches both and leaves the arithmetic to the pure
 * `clubLevels`. Failing rewards count as an empty list, whereas a failing first balance request
 * rejects.
 */
import {
  type ClubCustomerPoints,
  type ClubReward,
  createCustomer,
  getCustomerPoints,
  getRewards,
} from '@/services/club/norvClub';
import { sameCustomer } from '@/services/session/currentCustomer';
import { printError } from '@/utils/printError';

export type ClubLevels = ReturnType<typeof clubLevels>;

/** The levels are the prices of the active rewards. A level that doesn't exist reads 0. */
export function clubLevels(points: ClubCustomerPoints | undefined, rewards: ClubReward[]) {
  const currentPoints = points?.PointsBalance ?? 0;
  if (!points || !rewards.length) {
    return { currentPoints, previousLevel: 0, nextLevel: 0, progressPercentage: 0 };
  }
  const levels = rewards
    .filter(({ IsActive }) => IsActive)
    .map(({ Points }) => Points)
    .sort((a, b) => a - b);
  // A balance equal to a price has reached that level, so 200 points give 200 here and the next
  // higher price below.
  const previousLevel = levels.filter((level) => level <= currentPoints).pop() ?? 0;
  const nextLevel = levels.find((level) => level > currentPoints) ?? 0;
  // Without a higher level any positive balance counts as complete. The `Math.max` below keeps a
  // negative balance from giving a negative percentage.
  const progress = nextLevel
    ? (currentPoints - previousLevel) / (nextLevel - previousLevel)
    : Number(currentPoints > 0);
  return {
    currentPoints,
    previousLevel,
    nextLevel,
    progressPercentage: Math.max(0, progress * 100),
  };
}

/** Reads the balance and the rewards, enrolling a customer who is no member yet. */
export async function loadClubLevels(email: string): Promise<ClubLevels> {
  // Taken before the first wait, so that the check below notices a change of customer during the
  // requests and enrols nobody then.
  const isSameCustomer = sameCustomer();
  const [points, rewards] = await Promise.all([
    getCustomerPoints(email),
    getRewards().catch(() => []),
  ]);
  if (!points.CustomerExists && isSameCustomer()) {
    // The balance is read again after enrolling. If either step fails, the error is printed and
    // the first answer is used.
    try {
      await createCustomer(email);
      return clubLevels(await getCustomerPoints(email), rewards);
    } catch (error) {
      printError('Erro ao criar cliente no NorvClub:', error);
    }
  }
  return clubLevels(points, rewards);
}

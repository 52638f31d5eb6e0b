import type { BadgeInfo } from '@/services/catalogue/badges';

const trimmed = (text: unknown) => (typeof text === 'string' ? text.trim() : '');

/** Returns the badge with trimmed texts, or undefined when a required text is missing. */
export function normalizeBadge(badge: unknown): BadgeInfo | undefined {
  if (!badge || typeof badge !== 'object') return undefined;
  const given = badge as BadgeInfo;
  const isDouble = given.type === 'double';
  const [primary, secondary] = [trimmed(given.primary), trimmed(given.secondary)];
  if (!primary || (isDouble && !secondary)) return undefined;
  return { ...given, type: isDouble ? 'double' : 'single', primary, secondary };
}

import type { BadgeInfo } from '@/services/badges';

const trimmed = (text: unknown) => (typeof text === 'string' ? text.trim() : '');

/** The badge as it can be drawn, or nothing when it lacks a text. */
export function normalizeBadge(badge: unknown): BadgeInfo | undefined {
  if (!badge || typeof badge !== 'object') return undefined;
  const given = badge as BadgeInfo;
  const isDouble = given.type === 'double';
  const [primary, secondary] = [trimmed(given.primary), trimmed(given.secondary)];
  if (!primary || (isDouble && !secondary)) return undefined;
  return { ...given, type: isDouble ? 'double' : 'single', primary, secondary };
}

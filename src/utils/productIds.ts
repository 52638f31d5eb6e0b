export const trimmedId = (id: unknown): string => String(id ?? '').trim();

export const isValidProductId = (id: unknown): boolean => /^\d+$/.test(trimmedId(id));

/** The non-empty ids as trimmed texts, each once, in their original order. */
export const distinctIds = (ids: readonly unknown[]): string[] => [
  ...new Set(ids.map(trimmedId).filter(Boolean)),
];

/**
 * Makes equal texts of a listing's records one and the same in memory. Products of a kind say much
 * the same, each record in texts of its own: of a thousand, half the weight.
 */
export function createStringInterner() {
  const texts = new Map<string, string>();
  return function internStrings(value: unknown): void {
    if (typeof value !== 'object' || !value) return;
    const record = value as Record<string, unknown>;
    for (const key of Object.keys(record)) {
      const inner = record[key];
      if (typeof inner !== 'string') internStrings(inner);
      else if (texts.has(inner)) record[key] = texts.get(inner);
      else texts.set(inner, inner);
    }
  };
}

export const CODE_LENGTH = 6;

interface Entry {
  digits: string[];
  /** The box that takes the focus. `CODE_LENGTH` means that the last box was filled. */
  next: number;
}

/** Applies the new text of box `at`, typed or pasted. Undefined when the change is ignored. */
export function enterCode(digits: string[], at: number, text: string): Entry | undefined {
  if (text === '') return { digits: digits.map((old, box) => (box === at ? '' : old)), next: at };

  const entered = withoutOldDigit(text.replace(/\s/g, ''), digits[at]!);
  const start = entered.length === CODE_LENGTH ? 0 : at;
  const next = start + entered.length;
  if (!/^\d+$/.test(entered) || next > CODE_LENGTH) return undefined;
  return { digits: digits.map((old, box) => entered[box - start] ?? old), next };
}

/** A filled box reports its old digit before or after the input, unless it was selected. */
function withoutOldDigit(text: string, old: string): string {
  if (!old || text.length === 1 || text.length === CODE_LENGTH) return text;
  if (text.startsWith(old)) return text.slice(1);
  return text.endsWith(old) ? text.slice(0, -1) : text;
}

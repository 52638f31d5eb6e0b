/**
 * A browser moves the caret to the end when the text is reformatted during typing. This puts it
 * back after the same digit. Native inputs don't need it.
 */
export function keepCaret({ target }: { target: unknown }) {
  const field = target as HTMLInputElement;
  if (!field.setSelectionRange) return;
  const before = field.value.slice(0, field.selectionStart ?? 0).replace(/\D/g, '').length;
  queueMicrotask(() => {
    let at = 0;
    for (let digits = 0; digits < before && at < field.value.length; at++)
      if (/\d/.test(field.value[at]!)) digits++;
    field.setSelectionRange(at, at);
  });
}

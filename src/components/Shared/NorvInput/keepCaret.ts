/**
 * A browser sends the caret to the end of a field whose text is changed while it is typed. This puts
 * it back behind the digit that it stood behind. A phone's fields look after themselves.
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

import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';

/**
 * Wraps the strings among `children` and leaves the elements unchanged, so that a label can mix
 * them: `<Icon … /> Tentar novamente`. React Native throws on a string outside a `Text`.
 */
export function wrapStrings(children: ReactNode, wrap: (text: ReactNode) => ReactElement) {
  const pieces = Children.toArray(children);
  if (!pieces.some(isValidElement)) return pieces.length ? wrap(children) : null;
  return Children.map(pieces, (piece) => {
    if (typeof piece !== 'string') return piece;
    return piece.trim() ? wrap(piece.trim()) : null;
  });
}

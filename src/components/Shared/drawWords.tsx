import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';

/**
 * Draws the words among some children and leaves the elements as they are, so that a button or a
 * message can mix them: `<Icon … /> Tentar novamente`. Outside a text, a phone refuses bare words.
 */
export function drawWords(children: ReactNode, draw: (words: ReactNode) => ReactElement) {
  const pieces = Children.toArray(children);
  if (!pieces.some(isValidElement)) return pieces.length ? draw(children) : null;
  return Children.map(pieces, (piece) => {
    if (typeof piece !== 'string') return piece;
    return piece.trim() ? draw(piece.trim()) : null;
  });
}

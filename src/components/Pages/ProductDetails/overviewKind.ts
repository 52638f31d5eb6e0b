/** How the "Visão Geral" field is drawn, decided by its first value. */
export function overviewKind(first: string): 'video' | 'image' | 'html' {
  if (first.includes('youtu')) return 'video';
  return first.split('.').at(-1) === 'jpg' ? 'image' : 'html';
}

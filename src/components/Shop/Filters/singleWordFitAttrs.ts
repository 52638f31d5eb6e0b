/** Text props that shrink a single word to fit one line. Several words wrap as usual. */
export const singleWordFitAttrs = ({ children }: { children?: unknown }) =>
  typeof children === 'string' && /^\s*\S+\s*$/.test(children)
    ? { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.7 }
    : {};

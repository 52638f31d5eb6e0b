/** A single word shrinks until it fits its line, where several would wrap. */
export const singleWordFitAttrs = ({ children }: { children?: unknown }) =>
  typeof children === 'string' && /^\s*\S+\s*$/.test(children)
    ? { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.7 }
    : {};

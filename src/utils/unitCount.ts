/** How many units these lines hold. Some back ends send a quantity as text, which `+` would append. */
export const unitCount = (lines: readonly { quantity: number }[] = []): number =>
  lines.reduce((sum, { quantity }) => sum + Number(quantity), 0);

/** A size of the theme ("16px") as the number that React Native's styles take. */
export const px = (size: string): number => parseFloat(size);

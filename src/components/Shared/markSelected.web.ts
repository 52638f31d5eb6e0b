/** Browsers know no selected buttons, but current ones. */
export const markSelected = (isSelected: boolean): object => ({ 'aria-current': isSelected });

/** ARIA allows `aria-current` on a button, but not `aria-selected`. */
export const markSelected = (isSelected: boolean): object => ({ 'aria-current': isSelected });

/** Accessibility props for the selected one of several buttons. */
export const markSelected = (isSelected: boolean): object => ({ 'aria-selected': isSelected });

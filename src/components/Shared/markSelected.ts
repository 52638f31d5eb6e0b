/** For the one of several buttons that stands for what is shown. */
export const markSelected = (isSelected: boolean): object => ({ 'aria-selected': isSelected });

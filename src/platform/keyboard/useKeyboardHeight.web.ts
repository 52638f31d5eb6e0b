/** The browser makes room for its keyboard by itself. */
export const useKeyboardHeight = (_isEnabled: boolean): number => 0;

/** The browser makes room for its keyboard by itself. */
export const useKeyboardHeight = (_isWanted: boolean): number => 0;

/** Scrolls the focused field to `bottomOffset` above the keyboard. */
export { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

/** Scrolls the field that is typed in to `bottomOffset` above the keyboard. */
export { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

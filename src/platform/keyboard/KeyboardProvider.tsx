/** Lets the views of this folder follow the keyboard. Stands at the app's root. */
export { KeyboardProvider } from 'react-native-keyboard-controller';

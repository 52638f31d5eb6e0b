/** Required by the keyboard components of this folder. Mounted at the app's root. */
export { KeyboardProvider } from 'react-native-keyboard-controller';

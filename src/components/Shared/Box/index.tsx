/** A view for what long lists draw many times: without gestures, and nobody measures it. */
export { View as Box } from 'react-native';

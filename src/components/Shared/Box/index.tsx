/** A cheap `View` for rows of long lists. It supports no gestures and no `onLayout`. */
export { View as Box } from 'react-native';

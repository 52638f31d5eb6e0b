import { View } from 'react-native';

/** An empty left element, which stops React Navigation from adding its back button. */
export const LeftContainer = () => <View />;

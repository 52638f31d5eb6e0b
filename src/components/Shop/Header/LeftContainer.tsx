import { View } from 'react-native';

/** Stands at the left of a header so that the navigation kit puts no back control there. */
export const LeftContainer = () => <View />;

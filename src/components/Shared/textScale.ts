import { useWindowDimensions } from 'react-native';

/** The app's texts and inputs don't grow beyond this, whatever text size the system asks for. */
export const MAX_TEXT_SCALE = 1.2;

/** How much larger than designed the texts are. Multiply a width by it that must fit a text. */
export const useTextScale = () => Math.min(useWindowDimensions().fontScale, MAX_TEXT_SCALE);

import { createContext } from 'react';

export { Text as PlainText } from 'react-native';

/** Whether a text stands inside another one. */
export const InsideText = createContext(false);

import { createContext } from 'react';

export { Text as PlainText } from 'react-native';

/** Whether a text is nested in another one. */
export const InsideText = createContext(false);

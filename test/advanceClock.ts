import { act } from '@testing-library/react-native';
import { advanceTime } from './clock';

/** Advances the app's clock and renders the result. To wait for responses, use `settled`. */
export const advanceClock = (ms: number) => act(() => advanceTime(ms));

import { act } from '@testing-library/react-native';

/** For what the app does by the clock. To wait for its answers, take `settled`. */
export const pause = (ms: number) =>
  act(() => new Promise<void>((resolve) => setTimeout(resolve, ms)));

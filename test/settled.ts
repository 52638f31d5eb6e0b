import { act } from '@testing-library/react-native';

/** Waits until every response has arrived and rendered, and no new request follows. */
export const settled = (quiet?: number) => act(() => sandbox.settled(quiet));

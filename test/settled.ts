import { act } from '@testing-library/react-native';

/** Until the app has got all its answers, drawn them, and asks for nothing more. */
export const settled = (quiet?: number) => act(() => sandbox.settled(quiet));

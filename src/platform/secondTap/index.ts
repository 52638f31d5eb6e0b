import type { SecondTap } from './types';
import { clock } from '@/utils/clock';

const DOUBLE_TAP_MS = 300;
let closedAt = 0;

export const secondTap = {
  ignore: () => void (closedAt = clock.now()),
  // The root takes the touch from the view below the finger, and does nothing with it.
  rootProps: { onStartShouldSetResponderCapture: () => clock.now() - closedAt < DOUBLE_TAP_MS },
} satisfies SecondTap;

import type { ComponentProps } from 'react';
// @ts-expect-error Only the browser's React Native has it: it turns our styles into the page's own.
import { unstable_createElement as createStyled } from 'react-native';
import type * as Phone from 'react-native-svg';

// A browser draws all of these by itself and needs no drawing library.
const tags = {
  Circle: 'circle',
  Defs: 'defs',
  LinearGradient: 'linearGradient',
  Path: 'path',
  Stop: 'stop',
} as unknown as typeof Phone;

export const { Circle, Defs, LinearGradient, Path, Stop } = tags;

export const Svg = (props: ComponentProps<typeof Phone.Svg>) => createStyled('svg', props);

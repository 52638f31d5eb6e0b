import type { ComponentProps } from 'react';
// @ts-expect-error A private export of react-native-web that converts styles to CSS classes.
import { unstable_createElement as createStyled } from 'react-native';
import type * as Phone from 'react-native-svg';

// A browser renders SVG natively, so react-native-svg stays out of the web bundle.
const tags = {
  Circle: 'circle',
  Defs: 'defs',
  LinearGradient: 'linearGradient',
  Path: 'path',
  Rect: 'rect',
  Stop: 'stop',
} as unknown as typeof Phone;

export const { Circle, Defs, LinearGradient, Path, Rect, Stop } = tags;

export const Svg = (props: ComponentProps<typeof Phone.Svg>) => createStyled('svg', props);

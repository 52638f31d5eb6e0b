import { SvgXml } from 'react-native-svg';
import type { SvgTextProps } from './types';

/** Renders SVG markup from a back end. */
export const SvgText = ({ svg, size }: SvgTextProps) => (
  <SvgXml xml={svg} width={size} height={size} onError={() => {}} />
);

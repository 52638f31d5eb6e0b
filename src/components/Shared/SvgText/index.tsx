import { SvgXml } from 'react-native-svg';
import type { SvgTextProps } from './types';

/** A drawing that a back end sends as text. */
export const SvgText = ({ svg, size }: SvgTextProps) => (
  <SvgXml xml={svg} width={size} height={size} onError={() => {}} />
);

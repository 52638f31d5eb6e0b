import type { SvgTextProps } from './types';

/** As a picture of its own no script in it can run. */
export const SvgText = ({ svg, size }: SvgTextProps) => (
  <img src={`data:image/svg+xml;base64,${btoa(svg)}`} alt="" width={size} height={size} />
);

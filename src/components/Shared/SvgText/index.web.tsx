import type { SvgTextProps } from './types';

/** Rendered as an image, so that no script in the markup can run. */
export const SvgText = ({ svg, size }: SvgTextProps) => (
  <img src={`data:image/svg+xml;base64,${btoa(svg)}`} alt="" width={size} height={size} />
);

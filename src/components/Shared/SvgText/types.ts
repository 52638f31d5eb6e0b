export interface SvgTextProps {
  /** The SVG markup, see `decodeSvgIcon`. */
  svg: string;
  size: number;
}

export interface SvgTextProps {
  /** The drawing as text, see `decodeSvgIcon`. */
  svg: string;
  size: number;
}

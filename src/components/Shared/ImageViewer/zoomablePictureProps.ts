export interface ZoomablePictureProps {
  /** Drawn in its full size: there is no telling how much of it will be looked at. */
  uri: string;
  width: number;
  height: number;
  /** Left behind, the picture becomes small again. */
  isInView: boolean;
}

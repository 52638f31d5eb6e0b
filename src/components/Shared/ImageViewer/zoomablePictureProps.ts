export interface ZoomablePictureProps {
  /** Loaded at its original size, because it can be zoomed. */
  uri: string;
  width: number;
  height: number;
  /** The zoom resets when this becomes false. */
  isInView: boolean;
}

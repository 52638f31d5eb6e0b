import type { ZoomablePictureProps } from './zoomablePictureProps';
import { handleImgURL } from '@/utils/productImages';

/** Browsers enlarge whatever is on the screen by themselves. */
export const ZoomablePicture = ({ uri, width, height }: ZoomablePictureProps) => (
  <img src={handleImgURL(uri)} alt="" style={{ width, height, objectFit: 'contain' }} />
);

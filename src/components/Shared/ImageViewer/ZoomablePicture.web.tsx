import type { ZoomablePictureProps } from './zoomablePictureProps';
import { handleImgURL } from '@/utils/productImages';

/** Relies on the browser's own zoom. */
export const ZoomablePicture = ({ uri, width, height }: ZoomablePictureProps) => (
  <img src={handleImgURL(uri)} alt="" style={{ width, height, objectFit: 'contain' }} />
);

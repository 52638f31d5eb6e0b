import { Image } from 'react-native';
import { useLoad } from '@/stores/useLoad';
import { handleImgURL, resizeProductImage } from '@/utils/productImages';

/** A small copy is enough to measure the aspect ratio. */
const SAMPLE_PX = 300;

/** The aspect ratio (width / height) of an image, or `usual` while it is unknown. */
export function usePictureRatio(uri: string | undefined, usual: number): number {
  const { data: ratio } = useLoad(uri ? () => measure(uri) : null, [uri]);
  return ratio && Number.isFinite(ratio) ? ratio : usual;
}

const measure = (uri: string) =>
  new Promise<number>((resolve, reject) => {
    const sample = resizeProductImage(handleImgURL(uri), SAMPLE_PX, 'auto');
    Image.getSize(sample, (width, height) => resolve(width / height), reject);
  });

import { Image } from 'react-native';
import { useLoad } from '@/stores/useLoad';
import { handleImgURL, resizeProductImage } from '@/utils/productImages';

/** Enough to tell the proportions; the picture itself is asked for in the size drawn. */
const SAMPLE_PX = 300;

/** Width by height of a picture, or `usual` as long as they aren't known. */
export function usePictureRatio(uri: string | undefined, usual: number): number {
  const { data: ratio } = useLoad(uri ? () => measure(uri) : null, [uri]);
  return ratio && Number.isFinite(ratio) ? ratio : usual;
}

const measure = (uri: string) =>
  new Promise<number>((resolve, reject) => {
    const sample = resizeProductImage(handleImgURL(uri), SAMPLE_PX, 'auto');
    Image.getSize(sample, (width, height) => resolve(width / height), reject);
  });

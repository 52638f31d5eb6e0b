import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { handleImgURL, resizeProductImage } from '@/utils/productImages';

/** Enough to tell the proportions; the picture itself is asked for in the size drawn. */
const SAMPLE_PX = 300;

/** Width by height of a picture, or `usual` as long as they aren't known. */
export function usePictureRatio(uri: string | undefined, usual: number): number {
  const [ratio, setRatio] = useState(usual);
  useEffect(() => {
    if (!uri) return;
    let isWanted = true;
    const take = (width: number, height: number) =>
      isWanted && setRatio(width > 0 && height > 0 ? width / height : usual);
    const sample = resizeProductImage(handleImgURL(uri), SAMPLE_PX, 'auto');
    Image.getSize(sample, take, () => take(0, 0));
    return () => {
      isWanted = false;
    };
  }, [uri, usual]);
  return ratio;
}

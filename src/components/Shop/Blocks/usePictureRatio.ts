import { naturalSize } from '@/components/Shared/Picture/naturalSize';
import { useLoad } from '@/stores/useLoad';
import { handleImgURL, resizeProductImage } from '@/utils/productImages';

/** A small copy is enough to measure the aspect ratio. */
const SAMPLE_PX = 300;

/** The aspect ratio (width / height) of an image, or `usual` while it is unknown. */
export function usePictureRatio(uri: string | undefined, usual: number): number {
  const { data: size } = useLoad(
    !!uri && (() => naturalSize(resizeProductImage(handleImgURL(uri), SAMPLE_PX, 'auto'))),
    [uri],
  );
  return size?.width && size.height ? size.width / size.height : usual;
}

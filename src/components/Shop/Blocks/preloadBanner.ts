import { Dimensions } from 'react-native';
import { bannerWidth } from './bannerLayout';
import { prefetchImage } from '@/components/Shared/Picture/prefetchImage';
import { sizedUrl } from '@/components/Shared/Picture/sizedUrl';
import { useHome } from '@/stores/useHome';
import { PAGE_CONTENT_ENUM as BLOCK } from '@/utils/pageContent';

/** Requests the first hero banner, the home's largest image, as `HomeBanner` will show it. */
export function preloadBanner(): void {
  const { components = [] } = useHome.getState().homeObj;
  const { contents = [] } = components.find((block) => block.type === BLOCK.HOME_HEADER) ?? {};
  const width = bannerWidth(Dimensions.get('window').width, contents.length);
  const image = contents[0]?.image;
  if (image) prefetchImage(sizedUrl(image, width, 0, 'cover'));
}

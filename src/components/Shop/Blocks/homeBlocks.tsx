import type { BlockTable } from './BlockRow';
import { CategoriesList } from './CategoriesList';
import { editorialBlocks } from './editorialBlocks';
import type { ExclusiveCouponsBlock } from './ExclusiveCoupons/exclusiveCouponRules';
import { HomeBanner } from './HomeBanner';
import { lazyBlock } from './lazyBlock';
import { Showcase } from './Showcase';
import type { ContentBlock } from '@/services/home';
import { PAGE_CONTENT_ENUM as BLOCK } from '@/utils/pageContent';

const coupons = lazyBlock(
  () => import('./Coupons'),
  ({ Coupons }, block) => <Coupons data={block} />,
  300,
);

/** The blocks that the home can show. Only those of its first screen are in the first load. */
export const homeBlocks: BlockTable = {
  ...editorialBlocks,
  // The feed begins with an empty coupons entry, which must not load the block's code.
  [BLOCK.COUPONS]: (block, theme) => (block.items?.length ? coupons(block, theme) : null),
  [BLOCK.EXCLUSIVE_COUPONS]: lazyBlock(
    () => import('./ExclusiveCoupons'),
    ({ ExclusiveCoupons }, block: ContentBlock & ExclusiveCouponsBlock, theme) => (
      <ExclusiveCoupons item={block} theme={theme} />
    ),
    340,
  ),
  [BLOCK.SOCIAL_PROOF]: lazyBlock(
    () => import('./ClientReview'),
    ({ ClientReview }, block, theme) => <ClientReview item={block} theme={theme} />,
    210,
  ),
  [BLOCK.VIDEO_CAROUSEL]: lazyBlock(
    () => import('./StreamShop'),
    ({ StreamShop }, { title }, theme) => <StreamShop title={title} theme={theme} />,
    352,
  ),
  [BLOCK.HOME_HEADER]: ({ contents }, theme) => <HomeBanner contents={contents} theme={theme} />,
  [BLOCK.EXPLORE_CATEGORY]: (_, theme) => <CategoriesList theme={theme} />,
  [BLOCK.SHOWCASE]: (block, theme) => <Showcase block={block} theme={theme} />,
  [BLOCK.FAMILY_TRAIL]: lazyBlock(
    () => import('./CarouselFamily'),
    ({ CarouselFamily }, _, theme) => <CarouselFamily theme={theme} />,
    240,
  ),
  [BLOCK.FAMILY_CAROUSEL]: lazyBlock(
    () => import('./CarouselFamilyNew'),
    ({ CarouselFamilyNew }, block, theme) => (
      <CarouselFamilyNew sectionItem={block} theme={theme} />
    ),
    240,
  ),
};

import type { BlockTable } from './BlockRow';
import { CategoriesList } from './CategoriesList';
import { HomeBanner } from './HomeBanner';
import { lazyBlock } from './lazyBlock';
import { Showcase } from './Showcase';
import { PAGE_CONTENT_ENUM as BLOCK } from '@/utils/pageContent';

/** The blocks that the home can show. Only those of its first screen are in the first load. */
export const homeBlocks: BlockTable = {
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

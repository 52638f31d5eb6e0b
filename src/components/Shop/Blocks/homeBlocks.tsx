import type { ReactNode } from 'react';
import { CarouselFamily } from './CarouselFamily';
import { CarouselFamilyNew } from './CarouselFamilyNew';
import { CategoriesList } from './CategoriesList';
import { HomeBanner } from './HomeBanner';
import { Showcase } from './Showcase';
import type { ContentBlock } from '@/services/home';
import { PAGE_CONTENT_ENUM as BLOCK } from '@/utils/pageContent';

/** The component for each block type. A type that is not listed renders nothing. */
export const homeBlocks: Record<string, (block: ContentBlock, theme: string) => ReactNode> = {
  [BLOCK.HOME_HEADER]: ({ contents }, theme) => <HomeBanner contents={contents} theme={theme} />,
  [BLOCK.EXPLORE_CATEGORY]: (_, theme) => <CategoriesList theme={theme} />,
  [BLOCK.FAMILY_TRAIL]: (_, theme) => <CarouselFamily theme={theme} />,
  [BLOCK.FAMILY_CAROUSEL]: (block, theme) => (
    <CarouselFamilyNew sectionItem={block} theme={theme} />
  ),
  [BLOCK.SHOWCASE]: (block, theme) => <Showcase block={block} theme={theme} />,
};

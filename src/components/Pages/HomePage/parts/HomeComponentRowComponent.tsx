import { BlockRow } from '@/components/Shop/Blocks/BlockRow';
import { homeBlocks } from '@/components/Shop/Blocks/homeBlocks';
import type { ContentBlock } from '@/services/content/contentBlocks';

export const HomeComponentRowComponent = (props: { block: ContentBlock; theme: string }) => (
  <BlockRow table={homeBlocks} section="Home" {...props} />
);

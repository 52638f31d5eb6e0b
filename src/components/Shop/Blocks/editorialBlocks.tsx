/*
 * Maps block types to components whose code is imported when a row of that type mounts. Each entry
 * picks the block's fields that its component needs and gives a height for the placeholder shown
 * meanwhile. Some heights follow the content: two `contents` reserve 2 × 219 = 438, and six
 * products make two groups of five, so 600. An empty list gives 0, for which `lazyBlock` shows no
 * placeholder. `homeBlocks` spreads this table first, so an entry there with the same key would
 * replace the one here.
 */
import { getCustomHeaderHeight, getVideoHeight } from './blockHeights';
import type { BlockTable } from './BlockRow';
import { lazyBlock } from './lazyBlock';
import { PAGE_CONTENT_ENUM as BLOCK } from '@/utils/pageContent';

/**
 * A function, so that nothing is imported until a row calls it. `homeBlocks` uses it too: the
 * blocks share one module, which is evaluated once, whichever row asks first.
 */
export const simpleBlocks = () => import('./simpleBlocks');

/** The picture and text blocks that both the home and the content pages show. */
export const editorialBlocks: BlockTable = {
  [BLOCK.HEADER]: lazyBlock(
    simpleBlocks,
    ({ CustomHeader }, { image, hat, title, subtitle }) => (
      <CustomHeader image={image} hat={hat} title={title} subtitle={subtitle} />
    ),
    (_, width) => getCustomHeaderHeight(width),
  ),
  [BLOCK.CATEGORY_DIVIDER]: lazyBlock(
    simpleBlocks,
    ({ CategoryDivider }, { textColor, image, title, subtitle }) => (
      <CategoryDivider color={textColor} image={image} title={title} subtitle={subtitle} />
    ),
    111,
  ),
  [BLOCK.CONTENT]: lazyBlock(
    simpleBlocks,
    ({ ContentSide }, { contents }, theme) => <ContentSide contents={contents} theme={theme} />,
    ({ contents = [] }) => contents.length * 219,
  ),
  [BLOCK.LONG_VIDEO]: lazyBlock(
    () => import('./Editorial/LongVideo'),
    ({ LongVideo }, { url, title }) => <LongVideo url={url} title={title} />,
    (_, width) => getVideoHeight(width) + 50,
  ),
  [BLOCK.PRODUCTS_TRAIL]: lazyBlock(
    simpleBlocks,
    ({ ProductsTrail }, { products }) => <ProductsTrail products={products} />,
    ({ products = [] }) => Math.ceil(products.length / 5) * 300,
  ),
  [BLOCK.TEXT_BOX_DESCRIPTION]: lazyBlock(
    simpleBlocks,
    ({ TextBoxDescription }, { image, text }, theme) => (
      <TextBoxDescription image={image} text={text} theme={theme} />
    ),
    120,
  ),
  [BLOCK.DOUBLE_TEXT_BOX]: lazyBlock(
    simpleBlocks,
    ({ DoubleTextBox }, { boxes }, theme) => <DoubleTextBox boxes={boxes} theme={theme} />,
    260,
  ),
  [BLOCK.TEXT_BOX_CENTRALIZED]: lazyBlock(
    simpleBlocks,
    ({ TextBoxCentralized }, { image, title, text }, theme) => (
      <TextBoxCentralized image={image} title={title} text={text} theme={theme} />
    ),
    300,
  ),
};

/*
 * Gives each block type of the home the function that renders its row, starting from the shared
 * editorial table. Blocks of the first screen render imported components directly; the rest go
 * through `lazyBlock`, which shows a placeholder of the given height until the code arrives. Some
 * entries first look at the block's data and return null, which avoids loading code for a row with
 * nothing to show. A countdown showcase outside its time window reserves a height of 0, so no
 * placeholder appears for it.
 */
import { View } from 'react-native';
import { normalizeBadge } from '../ProductCard/normalizeBadge';
import { resolveAIShowcaseTypeImport } from './AIShowcase/aiShowcaseRules';
import { getBannerHeight, getSingleImageHeight } from './blockHeights';
import type { BlockTable, RenderBlock } from './BlockRow';
import { CategoriesList } from './CategoriesList';
import { editorialBlocks, simpleBlocks } from './editorialBlocks';
import { HelloBar } from './HelloBar';
import { HomeBanner } from './HomeBanner';
import { lazyBlock } from './lazyBlock';
import { Showcase } from './Showcase';
import { isInTimeWindow } from './ShowcaseCountdown/isInTimeWindow';
import type { BlockOf } from '@/services/content/contentBlocks';
import { clock } from '@/utils/clock';
import { PAGE_CONTENT_ENUM as BLOCK } from '@/utils/pageContent';

const SHOWCASE_SPACE = { marginTop: 12 };

/**
 * One module for the product blocks, apart from `simpleBlocks`, so a home without them does not
 * load it.
 */
const productBlocks = () => import('./productBlocks');

/**
 * Called once per size while the table is built. The height is a margin of 16 plus the scaled
 * picture: on a window 1080 wide, size P reserves 16 + 232 = 248. A block without `content` still
 * renders, with no picture and no link.
 */
const singleImage = (size: 'P' | 'M'): RenderBlock<BlockOf<'image_p' | 'image_m'>> =>
  lazyBlock(
    simpleBlocks,
    ({ SingleImage }, { content: { image, redirect } = {} }) => (
      <SingleImage size={size} image={image} link={redirect?.value} linkType={redirect?.type} />
    ),
    (_, width) => 16 + getSingleImageHeight(width, size),
  );

/**
 * Created once, outside the table, because its entry decides on each render whether to use it.
 * Calling `lazyBlock` inside that entry would make a new component type each time, so React would
 * remount the block and lose its state and loaded code.
 */
const timer: RenderBlock<BlockOf<'timer'>> = lazyBlock(
  simpleBlocks,
  ({ Countdown }, { title = '', startTime, endTime, ...block }) => (
    <Countdown {...block} title={title} startDate={startTime} endDate={endTime} />
  ),
  195,
);

/**
 * Kept outside the table for the same reason as `timer`: its entry checks for items before
 * rendering it.
 */
const coupons: RenderBlock<BlockOf<'coupons'>> = lazyBlock(
  simpleBlocks,
  ({ Coupons }, block) => <Coupons data={block} />,
  300,
);

/**
 * Both layouts take the same props, so the choice between them changes only the look. The block's
 * own product ids are passed on as the fallback.
 */
const aiProps = (block: BlockOf<'ai_showcase'>, theme: string) => ({
  theme,
  title: block.title,
  itemsCount: block.itemsCount,
  typeImport: resolveAIShowcaseTypeImport(block),
  fallbackProductIds: block.productsId,
});
const aiVertical: RenderBlock<BlockOf<'ai_showcase'>> = lazyBlock(
  productBlocks,
  ({ AIVerticalShowcase }, block, theme) => <AIVerticalShowcase {...aiProps(block, theme)} />,
  450,
);
/**
 * The type is taken from `aiVertical` so that the entry below can pick either function and call it
 * with the same arguments.
 */
const aiCarousel: typeof aiVertical = lazyBlock(
  productBlocks,
  ({ AISuggestions }, block, theme) => <AISuggestions {...aiProps(block, theme)} />,
  550,
);

/**
 * The blocks that the home can show. Only those of its first screen are in the first load.
 * `homeRows` has already turned each timed showcase into a countdown showcase.
 */
export const homeBlocks: BlockTable = {
  ...editorialBlocks,
  // The entries from here to the showcase have no placeholder: their code is part of the first
  // load, and they render at once.
  [BLOCK.HELLO_BAR]: (block) => <HelloBar item={block} />,
  [BLOCK.HOME_HEADER]: ({ contents }, theme) => <HomeBanner contents={contents} theme={theme} />,
  [BLOCK.EXPLORE_CATEGORY]: (_, theme) => <CategoriesList theme={theme} />,
  // The margin is added here, around the component, so `Showcase` itself does not carry the space
  // between rows.
  [BLOCK.SHOWCASE]: (block, theme) => (
    <View style={SHOWCASE_SPACE}>
      <Showcase block={block} theme={theme} />
    </View>
  ),
  [BLOCK.SHOWCASE_COUNTDOWN]: lazyBlock(
    productBlocks,
    ({ ShowcaseCountdown }, { badgeInfo, info, ...block }, theme) => (
      <ShowcaseCountdown
        {...block}
        theme={theme}
        badge={normalizeBadge(badgeInfo) ?? normalizeBadge(info?.badge)}
      />
    ),
    (block) => (isInTimeWindow(block) ? 545 : 0),
  ),
  // Any type other than 'vertical', including none, gets the carousel. Both functions exist
  // already, so re-rendering with the same type keeps the mounted component.
  [BLOCK.AI_SUGGESTIONS]: (block, theme) =>
    (block.showcaseType === 'vertical' ? aiVertical : aiCarousel)(block, theme),
  [BLOCK.NAVIGATION_HISTORY]: lazyBlock(
    productBlocks,
    ({ AIVerticalShowcase }, { title, itemsCount }, theme) => (
      <AIVerticalShowcase title={title} itemsCount={itemsCount} theme={theme} />
    ),
    450,
  ),
  [BLOCK.FAMILY_TRAIL]: lazyBlock(
    simpleBlocks,
    ({ CarouselFamily }, _, theme) => <CarouselFamily theme={theme} />,
    320,
  ),
  [BLOCK.FAMILY_CAROUSEL]: lazyBlock(
    simpleBlocks,
    ({ CarouselFamilyNew }, block, theme) => (
      <CarouselFamilyNew sectionItem={block} theme={theme} />
    ),
    320,
  ),
  [BLOCK.IMAGE_P]: singleImage('P'),
  [BLOCK.IMAGE_M]: singleImage('M'),
  // A timer without an end, or one already over, takes no space and loads no code. The check is
  // made only when the row renders, so a timer that reaches zero on screen stays there, showing
  // zeros, until the next render.
  [BLOCK.COUNTDOWN]: (block, theme) =>
    !block.endTime || Date.parse(block.endTime) <= clock.now() ? null : timer(block, theme),
  [BLOCK.COMPARATIVE_SHOWCASE]: lazyBlock(
    simpleBlocks,
    ({ ComparativeShowcase }, { contents, showcaseTitle }, theme) => (
      <ComparativeShowcase contents={contents} title={showcaseTitle} theme={theme} />
    ),
    368,
  ),
  [BLOCK.ADVANTAGE_CARD]: lazyBlock(
    simpleBlocks,
    ({ AdvantageCard }, { items }, theme) => <AdvantageCard items={items} theme={theme} />,
    88,
  ),
  [BLOCK.PROMOTIONAL_BANNER]: lazyBlock(
    simpleBlocks,
    ({ PromotionalBanner }, block) => <PromotionalBanner item={block} />,
    ({ size }, width) => 28 + getBannerHeight(width, size),
  ),
  [BLOCK.INFO_BANNER]: lazyBlock(
    simpleBlocks,
    ({ InfoBanner }, { image, title }) => <InfoBanner image={image} name={title} />,
    216,
  ),
  // The feed's first row is a coupons block without items, which needs no code.
  [BLOCK.COUPONS]: (block, theme) => (block.items?.length ? coupons(block, theme) : null),
  [BLOCK.EXCLUSIVE_COUPONS]: lazyBlock(
    simpleBlocks,
    ({ ExclusiveCoupons }, block, theme) => <ExclusiveCoupons item={block} theme={theme} />,
    340,
  ),
  [BLOCK.SOCIAL_PROOF]: lazyBlock(
    simpleBlocks,
    ({ ClientReview }, block, theme) => <ClientReview item={block} theme={theme} />,
    210,
  ),
  [BLOCK.VIDEO_CAROUSEL]: lazyBlock(
    () => import('./StreamShop'),
    ({ StreamShop }, { title }, theme) => <StreamShop title={title} theme={theme} />,
    352,
  ),
};

import {
  AI_SHOWCASE_TYPE_IMPORT,
  resolveAIShowcaseTypeImport,
} from '@/components/Shop/Blocks/AIShowcase/aiShowcaseRules';
import {
  isHelloBarVisible,
  keepSingleHelloBar,
} from '@/components/Shop/Blocks/HelloBar/helloBarRules';
import type { BlockOf, ContentBlock } from '@/services/content/contentBlocks';
import { PAGE_CONTENT_ENUM as BLOCK } from '@/utils/pageContent';

interface Shopper {
  isLoggedIn: boolean;
  /** The shopper has viewed at least two different products. */
  hasHistory: boolean;
  /** The cart or the wishlist holds a product to base recommendations on. */
  hasCartOrWishes: boolean;
}

/** The coupons row is always the first row. */
const COUPONS: ContentBlock = { type: BLOCK.COUPONS };

/** Filters and rewrites the home's blocks into the rows that this shopper sees. */
export function homeRows(blocks: ContentBlock[] = [], shopper: Shopper): ContentBlock[] {
  const rows = keepSingleHelloBar(blocks.filter((block) => isFor(shopper, block)));
  const isTimed = (block: ContentBlock) => block.type === BLOCK.TIMED_SHOWCASE;
  return [
    COUPONS,
    ...(rows.some(isTimed)
      ? rows.map((row) =>
          isTimed(row) ? { ...row, ...countdownOf(row, 'Oferta relâmpago') } : row,
        )
      : withCountdown(rows)),
  ];
}

function isFor({ isLoggedIn, hasHistory, hasCartOrWishes }: Shopper, block: ContentBlock): boolean {
  switch (block.type) {
    case BLOCK.HELLO_BAR:
      return isHelloBarVisible(block, { screen: 'home', isLoggedIn });
    case BLOCK.AI_SUGGESTIONS:
      return (
        hasCartOrWishes ||
        resolveAIShowcaseTypeImport(block) !== AI_SHOWCASE_TYPE_IMPORT.CART_FAVORITE
      );
    case BLOCK.NAVIGATION_HISTORY:
      return hasHistory;
    default:
      return true;
  }
}

/**
 * Without a timed showcase, a countdown is built from the first showcase and inserted below the
 * categories.
 */
function withCountdown(rows: ContentBlock[]): ContentBlock[] {
  const showcase = rows.find((row) => row.type === BLOCK.SHOWCASE && !!row.productsId) as
    BlockOf<'showcase'> | undefined;
  if (!showcase) return rows;
  const { subtitle, productsId } = showcase;
  const countdown = { subtitle, productsId, ...countdownOf(showcase, 'Oferta relampago') };
  const categories = rows.findIndex(({ type }) => type === BLOCK.EXPLORE_CATEGORY);
  const place = categories < 0 ? rows.length : categories + 1;
  return [...rows.slice(0, place), countdown, ...rows.slice(place)];
}

const countdownOf = (block: BlockOf<'showcase' | 'timed_showcase'>, title: string) => ({
  type: BLOCK.SHOWCASE_COUNTDOWN,
  title: block.title || title,
  showcaseType: block.showcaseType || 'horizontal',
  hasTimer: block.hasTimer !== false,
  hasSeeAll: block.hasSeeAll !== false,
  startTime: block.startTime ?? null,
  endTime: block.endTime ?? null,
  redirect: block.redirect ?? block.import,
});

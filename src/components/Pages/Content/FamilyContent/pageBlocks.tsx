import { createContext, useContext } from 'react';
import type { BlockTable } from '@/components/Shop/Blocks/BlockRow';
import { Card } from '@/components/Shop/Blocks/Card';
import { ImageCard } from '@/components/Shop/Blocks/Editorial/ImageCard';
import { LpComponent } from '@/components/Shop/Blocks/Editorial/LpComponent';
import { editorialBlocks } from '@/components/Shop/Blocks/editorialBlocks';
import { HelloBar } from '@/components/Shop/Blocks/HelloBar';
import { HtmlText } from '@/components/Shop/Blocks/HtmlText';
import { PromotionalBanner } from '@/components/Shop/Blocks/PromotionalBanner';
import { Showcase } from '@/components/Shop/Blocks/Showcase';
import { ShowcaseCountdown } from '@/components/Shop/Blocks/ShowcaseCountdown';
import type { BlockOf } from '@/services/content/contentBlocks';
import { type CatalogProduct, offerOf } from '@/services/catalogue/products';
import { PAGE_CONTENT_ENUM as BLOCK } from '@/utils/pageContent';
import { useHome } from '@/stores/useHome';

interface PageState {
  isLanding: boolean;
  /** The result of the last collection search. */
  filteredProducts: CatalogProduct[];
  scrollToAnchor(banner: BlockOf<'banner'>): void;
}

/** What the blocks need of the screen. */
export const PageContext = createContext<PageState>(undefined!);

/** The blocks that a content page can show. Their `theme` is that of the page's background. */
export const pageBlocks: BlockTable = {
  ...editorialBlocks,
  [BLOCK.BANNER]: (block) => <AnchorBanner item={block} />,
  [BLOCK.SHOWCASE]: (block, theme) => <Collection item={block} theme={theme} />,
  [BLOCK.HTML_TEXT]: ({ title, html }, theme) => (
    <HtmlText title={title} html={html} theme={theme} />
  ),
  [BLOCK.HELLO_BAR]: (block) => <HelloBar item={block} />,
  [BLOCK.CARD]: (block) => <Cards item={block} />,
  [BLOCK.PROMOTIONAL_BANNER]: (block) => <PromotionalBanner item={block} isHome={false} />,
  [BLOCK.TIMED_SHOWCASE]: (block, theme) => (
    <ShowcaseCountdown
      {...block}
      theme={theme}
      title={block.title || undefined}
      redirect={block.redirect ?? block.import}
      badge={block.badgeInfo}
    />
  ),
  [BLOCK.BOX]: ({ title, description, image }, theme) => (
    <LpComponent title={title} subtitle={description} image={image} height={250} theme={theme} />
  ),
};

function AnchorBanner({ item }: { item: BlockOf<'banner'> }) {
  const { scrollToAnchor } = useContext(PageContext);
  return <ImageCard image={item.image} buttonFunction={() => scrollToAnchor(item)} />;
}

/** The cards have a background of their own, and follow the home's theme on any page. */
function Cards({ item }: { item: BlockOf<'content_cards'> }) {
  const theme = useHome(({ homeObj }) => homeObj.theme);
  return <Card contents={item.items} theme={theme} />;
}

/** The block's own products, or the available ones of the last search. It has no "Ver todos". */
function Collection({ item, theme }: { item: BlockOf<'showcase'>; theme: string }) {
  const { filteredProducts, isLanding } = useContext(PageContext);
  if (!item.productsId) return null;
  const found = filteredProducts
    .filter((product) => offerOf(product).IsAvailable)
    .map(({ productId }) => productId);
  const block = { ...item, import: undefined, productsId: found.length ? found : item.productsId };
  return <Showcase block={block} theme={theme} border={isLanding} isLP={isLanding} />;
}

import {
  isHelloBarVisible,
  keepSingleHelloBar,
} from '@/components/Shop/Blocks/HelloBar/helloBarRules';
import type { BlockOf, ContentBlock } from '@/services/content/contentBlocks';
import type { PageEntry } from '@/services/content/home';
import type { MenuCategory } from '@/services/catalogue/menuCategories';
import { PAGE_CONTENT_ENUM } from '@/utils/pageContent';

/** Any title with these two letters together marks a landing page. */
export const isLandingTitle = (title = '') => title.toLowerCase().includes('lp');

/** The blocks to show: of the hello bars, only the first one that is meant for this visitor. */
export const visibleBlocks = (components: ContentBlock[] = [], isLoggedIn: boolean) =>
  keepSingleHelloBar(
    components.filter(
      (block) =>
        block.type !== PAGE_CONTENT_ENUM.HELLO_BAR ||
        isHelloBarVisible(block, { screen: 'family', isLoggedIn }),
    ),
  );

/** The position of the last block with the banner's anchor, or -1. */
export function anchorIndex(blocks: ContentBlock[], { redirect }: BlockOf<'banner'>): number {
  const value = redirect?.value;
  const anchor = String((typeof value === 'object' ? value?.id : value) ?? '');
  return anchor ? blocks.findLastIndex(({ anchorId = '' }) => String(anchorId) === anchor) : -1;
}

export type LandingEntry = Required<PageEntry>;

/** The landing pages that a sub-category of the drawer links to. */
export function landingEntries(pages: PageEntry[], menu: MenuCategory[]): LandingEntry[] {
  const linked = menu
    .flatMap(({ children = [] }) => children)
    .flatMap(({ content = [] }) => content.map(({ value }) => String(value)));
  return pages.flatMap(({ id, title = '' }) =>
    isLandingTitle(title) && linked.includes(id)
      ? [{ id, title: title.replace(/LP - /i, '') }]
      : [],
  );
}

/** The current page's chip first. None when the current page is not among the entries. */
export function orderChips(entries: LandingEntry[], id: string): LandingEntry[] {
  const current = entries.find((entry) => entry.id === id);
  return current ? [current, ...entries.filter(({ title }) => title !== current.title)] : [];
}

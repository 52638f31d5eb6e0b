import {
  redirectToBrandContent,
  redirectToCategory,
  redirectToCollection,
  redirectToForm,
  redirectToLink,
  redirectToNorvclub,
  redirectToPageContent,
  redirectToProduct,
} from './redirects';
import type { BackTarget } from '@/navigation/backTarget';
import type { AppNavigation } from '@/navigation/params';
import type { LinkValue } from '@/services/content/contentRedirect';
import { BANNER_TYPES } from '@/utils/constants';

/**
 * The record that carries a link. Its own `category` or `collection` overrides the link's value.
 */
export interface Banner {
  category?: LinkValue;
  collection?: LinkValue;
  /** The back target of the content page that the link opens. */
  back?: BackTarget;
}

interface Link {
  type: string;
  banner: Banner;
  value: LinkValue | undefined;
  navigation?: AppNavigation;
}

/** The handler of each link type. */
const LINKS: Record<string, (link: Link) => void | Promise<void>> = {
  [BANNER_TYPES.EXTERNAL_LINK]: ({ value }) => redirectToLink(addressOf(value)),
  [BANNER_TYPES.PRODUCT]: ({ value }) => redirectToProduct({ productId: idOf(value) }),
  [BANNER_TYPES.CATEGORY]: ({ banner: { category }, value }) =>
    redirectToCategory({ id: idOf(category === undefined ? value : category) }),
  [BANNER_TYPES.COLLECTION]: ({ banner: { collection }, value }) =>
    redirectToCollection({ id: idOf(collection === undefined ? value : collection) }),
  [BANNER_TYPES.BRAND_CONTENT]: redirectToBrandContent,
  [BANNER_TYPES.CONTENT_PAGE]: openPage,
  [BANNER_TYPES.FAMILY_PAGE]: openPage,
  [BANNER_TYPES.PRODUCT_PAGE]: openPage,
  [BANNER_TYPES.NORVCLUB_PAGE]: redirectToNorvclub,
  [BANNER_TYPES.FORM]: ({ value }) => redirectToForm({ formId: idOf(value) }),
};

/**
 * Follows a content link. Some types first check that the target exists. With `navigation`, pages
 * are pushed on its stack. Throws for an unknown type.
 */
export function redirectBlock(
  type: string | undefined,
  banner: Banner,
  value: LinkValue | undefined,
  navigation?: AppNavigation,
): void | Promise<void> {
  const follow = type && Object.hasOwn(LINKS, type) && LINKS[type];
  if (!follow) throw new Error(`Invalid banner type: ${type}`);
  return follow({ type, banner, value, navigation });
}

/** Infers the link type of a legacy banner, which may lack `typeBanner`. */
export function discoverBannerType(
  { typeBanner, category }: Banner & { typeBanner?: string },
  products: readonly unknown[] = [],
): string {
  if (typeBanner) return typeBanner;
  if (category) return BANNER_TYPES.CATEGORY;
  return products.length ? BANNER_TYPES.PRODUCT : BANNER_TYPES.EXTERNAL_LINK;
}

function openPage({ type, banner: { back }, value, navigation }: Link): void {
  redirectToPageContent({ navigation, type, id: idOf(value), back });
}

const idOf = (value: LinkValue | undefined) =>
  (value && typeof value === 'object' ? (value.id ?? value.value) : value) ?? undefined;

const addressOf = (value: LinkValue | undefined) =>
  value && typeof value === 'object' ? value.url || value.link : value;

/*
 * Opens the targets of content links. Products, categories, collections and external addresses are
 * looked up first, and nothing opens if the target is missing or the customer has changed screens
 * during the request. Content pages, the club and forms open without a lookup. Brand and content
 * pages are pushed on the caller's stack when a navigator is given and otherwise open in the home
 * stack.
 */
import { handleRequestError } from '@/components/Shared/messages';
import { openAddress } from '@/platform/openAddress';
import { pageProbe } from '@/platform/pageProbe';
import type { BackTarget } from '@/navigation/backTarget';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import type { AppNavigation } from '@/navigation/params';
import { openInHome, pushOnce } from '@/navigation/pushOnce';
import { getCollectionById } from '@/services/catalogue/collections';
import { getMenuCategories, MENU_CATEGORIES_ERROR } from '@/services/catalogue/menuCategories';
import { getProductsByIds } from '@/services/catalogue/products';
import { clock } from '@/utils/clock';
import { printError } from '@/utils/printError';

type Id = string | number | undefined;

/**
 * Compares by route key rather than name, so two instances of the same screen count as different
 * places.
 */
const currentRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : '');

/** The result of a link's request, or undefined when the customer has left the screen meanwhile. */
async function ifStayed<Result>(request: Promise<Result>): Promise<Result | undefined> {
  // Must be read before the await, as it records where the customer pressed the link.
  const pressedOn = currentRoute();
  const result = await request;
  return currentRoute() === pressedOn ? result : undefined;
}

/** Opens an external page if it responds. */
export async function redirectToLink(url?: string | number | null): Promise<void> {
  const address = url && String(url);
  if (!address || !(await ifStayed(pageProbe(address)))) return;
  await openAddress(address).catch((error) => printError('Failed to open the link:', error));
}

export async function redirectToProduct({ productId }: { productId: Id }): Promise<void> {
  if (!productId) return;
  // A failed request counts as no product found, so the link does nothing and shows no error.
  const products = await ifStayed(getProductsByIds([productId]).catch(() => []));
  if (products?.length) openInHome('ProductDetailsPage', { productId });
}

/** Opens only top-level menu entries, not sub-categories. */
export async function redirectToCategory({ id }: { id: Id }): Promise<void> {
  if (!id) return;
  try {
    const menu = await ifStayed(getMenuCategories());
    // Link ids may be text while menu ids are compared as numbers: '3' finds the entry 3, and text
    // that is not numeric becomes NaN, which matches nothing.
    const item = menu?.find((category) => category.id === Number(id));
    if (!item) return;
    openInHome('ProductCategories', {
      clickLocation: 'BannerHome',
      isChildren: false,
      itemTimeId: clock.now(),
      isCategory: true,
      isMoreLink: false,
      item,
    });
  } catch {
    // Reports a failed menu request to the customer, whereas an id that is not in the menu is
    // ignored silently.
    handleRequestError(MENU_CATEGORIES_ERROR);
  }
}

export async function redirectToCollection({ id }: { id: Id }): Promise<void> {
  if (!id) return;
  try {
    const collection = await ifStayed(getCollectionById(id));
    // The collection is fetched only to prove that it exists. The screen receives the link's own
    // id.
    if (collection?.Id) openInHome('CollectionsProducts', { id });
  } catch (error) {
    printError('Failed to load the linked collection:', error);
  }
}

export function redirectToBrandContent({ navigation }: { navigation?: AppNavigation }): void {
  if (navigation) pushOnce(navigation, 'about');
  else openInHome('about');
}

interface PageContent {
  navigation?: AppNavigation;
  type: string;
  id: Id;
  back?: BackTarget;
}

export function redirectToPageContent({ navigation, type, id, back }: PageContent): void {
  // The back key is left out entirely when there is no back target.
  const params = { type, id: id as string, ...(back && { back }) };
  if (navigation) pushOnce(navigation, 'familyContent', params);
  else openInHome('familyContent', params);
}

export const redirectToNorvclub = (): void => navigate('norvclubStack', { screen: 'norvClub' });

export function redirectToForm({ formId }: { formId: Id }): void {
  // The route takes the id as text, so 7 becomes '7'.
  if (formId) navigate('formStack', { screen: 'formPage', params: { formId: String(formId) } });
}

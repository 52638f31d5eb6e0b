/*
 * Runs the whole `App` and checks where navigation ends up: links must not stack copies of the
 * screen that is showing, and going back must lead to the expected place. The tests navigate
 * through `navigate` and `openInHome` or by pressing elements, then read the current route from
 * `navigationRef`. Each test starts with a newly rendered app, and state changes made directly are
 * wrapped in `act` so that React has applied them before the next check.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { settled } from '../../test/settled';
import { App } from '@/App';
import type { BackTarget } from '@/navigation/backTarget';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { openInHome } from '@/navigation/pushOnce';

// The app logs its start.
jest.spyOn(console, 'log').mockReturnValue();

const PRODUCT = { productId: '101000' };

/**
 * The current route is the innermost focused one, so this gives the screen's name and not that of
 * its stack or tab.
 */
const screenName = () => navigationRef.getCurrentRoute()?.name;

beforeEach(async () => {
  await render(<App />);
  // There is no current route to read until the navigation container is ready.
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
});

test.each(['checkout', 'loginStack', 'user'] as const)(
  'a card on a content page in "%s" opens its product, and back returns to the page',
  async (place) => {
    // The same content page is opened in three different stacks, so going back has to find the
    // stack that the customer came from.
    const params = { type: 'content_page', id: 'volta-as-aulas' };
    await act(async () => navigate(place, { screen: 'familyContent', params }));
    const [card] = await screen.findAllByText(/^Notebook Norv/);

    await fireEvent.press(card!);
    await waitFor(() => expect(screenName()).toBe('ProductDetailsPage'));
    await settled();
    await fireEvent.press(screen.getByRole('button', { name: 'Voltar' }));
    await waitFor(() => expect(screenName()).toBe('familyContent'));
    await settled();
  },
);

test('a link opens its listing once, above the one that it stands in', async () => {
  const openListing = (id: number) => act(async () => openInHome('CollectionsProducts', { id }));
  await act(async () => navigate('home', { screen: 'ProductDetailsPage', params: PRODUCT }));
  await openListing(2001);
  await openListing(2004);
  await openListing(2004);
  // The home stack now holds the product, listing 2001 and listing 2004. The repeated 2004 added
  // nothing, so one step back shows 2001 and the next one the product.
  expect(navigationRef.getCurrentRoute()!.params).toEqual({ id: 2004 });
  await act(async () => navigationRef.goBack());
  expect(navigationRef.getCurrentRoute()!.params).toEqual({ id: 2001 });
  await act(async () => navigationRef.goBack());
  expect(screenName()).toBe('ProductDetailsPage');
  await settled();
});

test('a link to the category that is showing opens no copy, however it was opened', async () => {
  const item = { id: 3, name: 'Monitores' };
  const fromMenu = { item, clickLocation: 'Menu', categoryName: item.name, itemTimeId: 1 };
  await act(async () => navigate('home', { screen: 'ProductCategories', params: fromMenu }));
  const shown = navigationRef.getCurrentRoute();
  const fromBanner = { clickLocation: 'BannerHome', isCategory: true, itemTimeId: 2 };
  // Only the item's id matches what is showing. The item is a copy and the other parameters
  // differ, so a comparison by reference or of all parameters would open a second screen.
  await act(async () => openInHome('ProductCategories', { item: { ...item }, ...fromBanner }));
  // Identity is stricter than an equal key: the route object itself must be untouched, including
  // its parameters.
  expect(navigationRef.getCurrentRoute()).toBe(shown);
  await act(async () => openInHome('ProductCategories', { item: { id: 4, name: 'Mouses' } }));
  expect(navigationRef.getCurrentRoute()?.key).not.toBe(shown!.key);
  await settled();
});

test('a link to the product or content page that is showing opens no copy', async () => {
  const product = { ...PRODUCT, isKitLook: true };
  await act(async () => navigate('home', { screen: 'ProductDetailsPage', params: product }));
  const shown = navigationRef.getCurrentRoute();
  // The link lacks the `isKitLook` of the open screen, yet the same `productId` is enough to count
  // as the same product.
  await act(async () => openInHome('ProductDetailsPage', PRODUCT));
  expect(navigationRef.getCurrentRoute()).toBe(shown);

  const page = { type: 'product_page', id: 'produto-vigia' };
  // Makes the page's last component redirect to the page itself. This must be set up before the
  // page is opened, because the edit applies to the content that it loads.
  sandbox.fault('product-pages/produto-vigia', {
    edit(content) {
      content.components.at(-1).redirect = { type: page.type, value: { id: page.id } };
      return content;
    },
  });
  await act(async () => navigate('home', { screen: 'familyContent', params: page }));
  const { key } = navigationRef.getCurrentRoute()!;
  await fireEvent.press(await screen.findByRole('link', { name: 'Ver promoção' }));
  // Compares keys, which identify the route even if its parameters have been replaced in the
  // meantime.
  expect(navigationRef.getCurrentRoute()?.key).toBe(key);
  await settled();
});

test.each([
  ['user', 'user-add-adresses'],
  ['norvclubStack', 'norvClub'],
  ['home', 'about'],
] as const)('the phone’s back key follows `back` on %s/%s', async (place, name) => {
  const back: BackTarget = { name: 'Carrinho', screen: 'carrinho' };
  // The casts only satisfy the compiler, which can't match a union of stacks with a union of their
  // screens. At run time the names from the table are used.
  await act(async () => navigate(place as 'home', { screen: name as 'about', params: { back } }));
  // React Native reports Android's back key as this device event, so emitting it stands for a
  // press.
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screenName()).toBe('carrinho');
  await settled();
});

test('screens opened from another tab in turn do not pile up in the home tab', async () => {
  // Two rounds open four screens from the wishes tab. If they piled up, the home stack would hold
  // five routes with `initial`; it may hold three.
  for (const id of [2001, 2004]) {
    await act(async () => navigate('wishes'));
    await act(async () => openInHome('CollectionsProducts', { id }));
    await act(async () => navigate('wishes'));
    await act(async () => openInHome('ProductDetailsPage', PRODUCT));
  }
  // Walks from the root through its first route and that route's first tab to the stack inside, so
  // it depends on `homepage` and `home` coming first.
  const home = navigationRef.getRootState()?.routes[0]?.state?.routes[0]?.state;
  const names = home?.routes.map((route) => route.name);
  expect(names).toEqual(['initial', 'CollectionsProducts', 'ProductDetailsPage']);
  await settled();
});

test('a screen that closes by itself does not take the customer to its back target', async () => {
  // `back` names the wishes tab, but it should apply when the customer goes back, not when the
  // page closes without a press.
  const params = { type: 'content_page', id: '', back: 'wishes' } as const;
  await act(async () => navigate('home', { screen: 'familyContent', params }));
  await waitFor(() => expect(screenName()).toBe('initial'));
  await settled();
  // Checked again after everything has settled, because a late jump to `wishes` could follow the
  // first arrival at `initial`.
  expect(screenName()).toBe('initial');
});

/*
 * Tests the mapping between addresses and screens in both directions. Each shared link must open
 * the same target with the phone's and the browser's linking, and a navigation state must give the
 * expected address in the browser.
 */
import { linking as browser } from './browser/linking';
import { linking as phone } from './linking';

type State = { routes: { name: string; params?: object; state?: State }[]; index?: number };

/** The screen that a link opens with its parameters, or "home". */
function opens({ getStateFromPath, config }: typeof phone, path: string) {
  let state = getStateFromPath!(path, config as never) as State | undefined;
  let route: State['routes'][number] | undefined;
  // Follows the last route of each level, which is the top of a stack, and ignores `index`. For
  // `/super-app/share/cart/ABC` it passes `homepage` and `Carrinho` and ends at `carrinho`.
  while (state) {
    route = state.routes.at(-1)!;
    state = route.state;
  }
  // A refused link gives no state, so `route` stays undefined. That counts as the home, just like
  // a state that ends at `initial`.
  return route && route.name !== 'initial' ? [route.name, route.params] : 'home';
}

const SHARED = [
  ['/super-app/share/product/123', ['ProductDetailsPage', { productId: '123' }]],
  ['/super-app/share/product/123?utm_source=a', ['ProductDetailsPage', { productId: '123' }]],
  [
    '/super-app/share/cart/ABC/checkout',
    ['carrinho', { orderFormId: 'ABC', checkout: 'checkout' }],
  ],
  ['/super-app/share/cart/ABC', ['carrinho', { orderFormId: 'ABC' }]],
  ['/prod/123', 'home'],
  ['/notifications', 'home'],
  ['/no/such/page', 'home'],
  // A link sets only ids, and an id can't escape its URL segment.
  [
    '/super-app/share/product/1?back=checkout&justLoggedIn=true',
    ['ProductDetailsPage', { productId: '1' }],
  ],
  ['/super-app/share/product/..%2F..%2Flogin', 'home'],
  ['/super-app/share/product/1%3Fa=b', 'home'],
  ['/super-app/share/cart/A%26B', 'home'],
] as const;

test.each(SHARED)('%s', (path, target) => {
  expect(opens(phone, path)).toEqual(target);
  expect(opens(browser, path)).toEqual(target);
});

// `stack` lists the routes of the home tab from bottom to top. The address is that of the highest
// route that can have one, or `/` if there is none. In the second case the coupons and the
// requests are passed over, and the product below gives `/produto/123` without its `back`.
test.each([
  {
    what: 'a screen with ids',
    stack: [
      { name: 'initial' },
      { name: 'CollectionsProducts', params: { id: 7, title: 'Ofertas' } },
    ],
    address: '/colecao/7',
  },
  {
    what: 'a record or a function stays out, and the screen below is shown',
    stack: [
      { name: 'initial' },
      { name: 'ProductDetailsPage', params: { productId: '123', back: { name: 'menu' } } },
      { name: 'ExclusiveCoupons', params: { items: [{ id: '1' }] } },
      { name: 'MyRequestsScreen', params: { setSelectedProduct: () => {} } },
    ],
    address: '/produto/123',
  },
  {
    what: 'a screen without its id',
    stack: [{ name: 'initial' }, { name: 'ProductDetailsPage' }],
    address: '/',
  },
  {
    what: 'a listing of given products',
    stack: [
      { name: 'initial' },
      { name: 'ProductCategories', params: { item: { id: 1 }, isMoreLink: true } },
    ],
    address: '/',
  },
  {
    what: 'an id that no link could carry',
    stack: [{ name: 'initial' }, { name: 'ProductDetailsPage', params: { productId: 'a/b' } }],
    address: '/',
  },
])('the browser address of $what', ({ stack, address }) => {
  // The address is computed from the root, so the stack is wrapped in the drawer's and the tab's
  // route first.
  const state: State = {
    routes: [{ name: 'homepage', state: { routes: [{ name: 'home', state: { routes: stack } }] } }],
  };
  // No config is passed, so the address has to come from the browser's own linking.
  expect(browser.getPathFromState!(state as never, undefined)).toBe(address);
});

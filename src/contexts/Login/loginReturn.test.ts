import {
  handleLoginStackBack,
  leaveLoginStackAfterAuth,
  navigateAfterLogin,
  resolveLoginStackOriginBack,
} from './loginReturn';
import type { AnyNavigation, LoginStackOrigin } from '@/navigation/params';
import { claimParams } from '@/navigation/personalParams';
import { forgetCustomer } from '@/services/session/currentCustomer';

type Routes = { name: string; params?: object }[];

/** A fake navigation for these stacks, innermost first, that records its calls. */
function standOn(...[routes, ...outer]: Routes[]) {
  const asked: unknown[] = [];
  const note =
    (what: string) =>
    (...told: unknown[]) =>
      void asked.push([what, ...told]);
  const navigationOf = (own: Routes, around: Routes[]): AnyNavigation =>
    ({
      getState: () => ({ routes: own, index: own.length - 1 }),
      getParent: () => (around[0] ? navigationOf(around[0], around.slice(1)) : undefined),
      canGoBack: () => own.length > 1,
      goBack: note('back'),
      reset: note('reset'),
      navigate: note('navigate'),
    }) as never;
  return { navigation: navigationOf(routes!, outer), asked };
}

const product = { name: 'ProductDetailsPage', params: { productId: '7' } };
const origin = {
  drawerRoute: 'homepage',
  tab: 'home',
  screen: product.name,
  params: product.params,
} as const;

const checkoutCart = { name: 'CheckoutUserDataResume', params: { updateTime: 1 } };
const checkoutOrigin = {
  drawerRoute: 'checkout',
  tab: checkoutCart.name,
  params: checkoutCart.params,
} as const;

test.each<[string, Routes[], LoginStackOrigin | undefined]>([
  [
    'a product',
    [[{ name: 'initial' }, product], [{ name: 'home' }], [{ name: 'homepage' }]],
    origin,
  ],
  [
    'a screen named like its tab',
    [[{ name: 'menu', params: { a: 1 } }], [{ name: 'menu' }], [{ name: 'homepage' }]],
    { drawerRoute: 'homepage', tab: 'menu' },
  ],
  ['a stack without a drawer', [[product], [{ name: 'home' }]], origin],
  ['the cart of the checkout', [[checkoutCart], [{ name: 'checkout' }]], checkoutOrigin],
  ['the login stack', [[{ name: 'familyContent' }], [{ name: 'loginStack' }]], undefined],
  [
    'a screen deeper in the login stack',
    [[{ name: 'familyContent' }], [{ name: 'login' }], [{ name: 'loginStack' }]],
    undefined,
  ],
  ['a screen that stands alone', [[product]], undefined],
])('a login started on %s records its origin', (_where, stacks, expected) => {
  expect(resolveLoginStackOriginBack(standOn(...stacks).navigation)).toEqual(expected);
});

const inTab = (screen: string, params: object, tab = 'home') => [
  ['navigate', 'homepage', { screen: tab, params: { screen, params } }],
];
const startingOver = ['reset', { index: 0, routes: [{ name: 'login' }] }];
const toProduct = (added: object) => inTab(product.name, { productId: '7', ...added });
const justLoggedIn = true;

test.each([
  [{ backTo: 'menu', back: origin }, inTab('menu', { justLoggedIn }, 'menu')],
  [
    { backTo: 'chatNewProtocol', back: origin },
    inTab('NewProtocol', { fromChat: true, justLoggedIn }),
  ],
  [{ backTo: 'norvClub', back: origin }, toProduct({ justLoggedIn })],
  [
    { back: { drawerRoute: 'homepage', tab: 'menu' } as const },
    [['navigate', 'homepage', { screen: 'menu', params: { justLoggedIn } }]],
  ],
  [
    { backTo: checkoutCart.name, back: checkoutOrigin },
    [
      [
        'navigate',
        'checkout',
        { screen: checkoutCart.name, params: { updateTime: 1, justLoggedIn } },
      ],
    ],
  ],
  [{ backTo: 'personalData' }, inTab('initial', { justLoggedIn, backTo: 'personalData' })],
  [{}, inTab('initial', { justLoggedIn })],
])('after a login with %j', (params, expected) => {
  const { navigation, asked } = standOn([{ name: 'login' }], [{ name: 'loginStack' }]);
  navigateAfterLogin(navigation, params);
  expect(asked).toEqual(expected);
});

test("neither a login nor the back arrow returns to a former customer's screen", async () => {
  const params = { protocol: { id: '123' } };
  const back: LoginStackOrigin = { ...origin, screen: 'ProtocolDetails', params };
  claimParams(params);
  await forgetCustomer();
  const { navigation, asked } = standOn([{ name: 'login' }], [{ name: 'loginStack' }]);
  navigateAfterLogin(navigation, { back });
  handleLoginStackBack(navigation, back, 'login');
  expect(asked).toEqual([...inTab('initial', { justLoggedIn }), ['navigate', 'homepage']]);
});

test('a sign-up without an origin opens the menu and resets the login stack', () => {
  const { navigation, asked } = standOn([{ name: 'signupsetcode' }], [{ name: 'loginStack' }]);
  leaveLoginStackAfterAuth(navigation, {});
  expect(asked).toEqual([...inTab('menu', { justLoggedIn }, 'menu'), startingOver]);
});

const oneBack = [['back']];
const backToProduct = [...toProduct({}), startingOver];
test.each([
  { stack: ['login'], back: origin, leads: toProduct({}) },
  { stack: ['signupcpf'], back: origin, leads: backToProduct },
  { stack: ['login', 'signupcpf'], back: origin, returnToLogin: true, leads: oneBack },
  // The login page below is left over from an earlier visit.
  { stack: ['login', 'signupcpf'], back: origin, leads: backToProduct },
  { stack: ['signupcpf', 'signup'], back: origin, leads: oneBack },
  { stack: ['signup'], back: origin, leads: backToProduct },
  { stack: ['login'], leads: [['navigate', 'homepage']] },
])('the back arrow on $stack', ({ stack, back, returnToLogin, leads }) => {
  const routes = stack.map((name) => ({ name }));
  const { navigation, asked } = standOn(routes, [{ name: 'loginStack' }]);
  handleLoginStackBack(navigation, back, stack.at(-1)!, returnToLogin);
  expect(asked).toEqual(leads);
});

import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { Stack as BaseStack, Tab } from './navigators';
import { Stack } from './stack';
import {
  type BackTarget,
  getCurrentBackParam,
  handleCartStackHeaderBack,
  navigateCrossTabBack,
  navigateToBackTarget,
  navigateToCart,
} from '@/navigation/backTarget';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import type { AppNavigation, ScreenName, TabParams } from '@/navigation/params';

// React Navigation warns that two routes are named "menu".
jest.spyOn(console, 'warn').mockReturnValue();

// A subset of the app's tabs and stacks, with empty screens.
const STACKS = {
  home: ['initial', 'search', 'ProductDetailsPage'],
  myRequests: ['myRequestsList', 'myRequestProduct'],
  Carrinho: ['carrinho', 'ProductDetailsPage'],
  user: ['personalData', 'familyContent'],
  menu: ['menu'],
} satisfies Partial<Record<keyof TabParams, ScreenName[]>>;

let navigation: AppNavigation;

const Empty = (props: { navigation: unknown }) => {
  // The tests use the navigation of the screen rendered last.
  navigation = props.navigation as AppNavigation;
  return null;
};

const stackOf = (names: ScreenName[]) =>
  function TabStack() {
    return (
      <Stack screenOptions={{ headerShown: false }}>
        {names.map((name) => (
          <BaseStack.Screen key={name} name={name} component={Empty} />
        ))}
      </Stack>
    );
  };

const tabs = Object.entries(STACKS).map(([name, screens]) => (
  <Tab.Screen key={name} name={name as 'home'} component={stackOf(screens)} />
));

const open = (tab: keyof typeof STACKS, screen?: ScreenName, params?: object) =>
  act(async () => navigate(tab as 'home', { screen, params } as { screen: 'initial' }));

const screensOf = (tab: string) =>
  navigationRef
    .getRootState()!
    .routes.find(({ name }) => name === tab)
    ?.state?.routes.map(({ name }) => name);

beforeEach(async () => {
  expect(getCurrentBackParam()).toBeUndefined();
  await render(
    <NavigationContainer ref={navigationRef} navigationInChildEnabled>
      <Tab.Navigator tabBar={() => null}>{tabs}</Tab.Navigator>
    </NavigationContainer>,
  );
});

test.each<{
  from: [keyof typeof STACKS, ...ScreenName[]];
  back: BackTarget;
  lands: BackTarget;
  leaves: ScreenName[];
}>([
  {
    from: ['home', 'ProductDetailsPage'],
    back: 'menu',
    lands: { name: 'menu', screen: 'menu' },
    leaves: ['initial'],
  },
  {
    from: ['myRequests', 'myRequestProduct'],
    back: { name: 'Carrinho', screen: 'ProductDetailsPage' },
    lands: { name: 'Carrinho', screen: 'ProductDetailsPage' },
    leaves: ['myRequestsList'],
  },
  {
    from: ['Carrinho', 'carrinho', 'ProductDetailsPage'],
    back: { name: 'menu', screen: '' },
    lands: { name: 'menu', screen: 'menu' },
    leaves: ['carrinho'],
  },
  // A stack without one of the three first screens goes back one step, where there is one.
  {
    from: ['user', 'personalData', 'familyContent'],
    back: 'home',
    lands: { name: 'home', screen: 'initial' },
    leaves: ['personalData'],
  },
  {
    from: ['user', 'familyContent'],
    back: 'menu',
    lands: { name: 'menu', screen: 'menu' },
    leaves: ['familyContent'],
  },
])('back from $from to $back', async ({ from: [tab, ...screens], back, lands, leaves }) => {
  for (const name of screens) await open(tab, name);
  const caller = navigation;
  await act(async () => navigateCrossTabBack(caller, back));
  expect(getCurrentBackParam()).toEqual(lands);
  expect(screensOf(tab)).toEqual(leaves);
});

test.each([
  ['navigateCrossTabBack', navigateCrossTabBack],
  ['navigateToBackTarget', navigateToBackTarget],
])(
  '%s keeps the parameters of an open product page and never reopens a closed one',
  async (_name, goBack) => {
    await open('home', 'ProductDetailsPage', { productId: '7' });
    const back = getCurrentBackParam()!;
    await open('user', 'personalData');
    await act(async () => goBack(navigation, back));
    expect(navigationRef.getCurrentRoute()?.params).toEqual({ productId: '7' });

    await open('home', 'initial');
    await open('user', 'personalData');
    await act(async () => goBack(navigation, back));
    expect(getCurrentBackParam()).toEqual({ name: 'home', screen: 'initial' });
  },
);

test('the cart goes back to the screen below, then to where it was opened from, else home', async () => {
  const back: BackTarget = { name: 'menu', screen: 'menu' };
  const goBack = () => act(async () => handleCartStackHeaderBack(navigation));
  await open('Carrinho', 'carrinho', { back });
  const cart = navigation;
  await open('Carrinho', 'ProductDetailsPage');
  await goBack();
  expect(getCurrentBackParam()).toEqual({ name: 'Carrinho', screen: 'carrinho' });
  navigation = cart;
  await goBack();
  expect(getCurrentBackParam()).toEqual(back);

  await open('Carrinho');
  await goBack();
  expect(getCurrentBackParam()).toEqual({ name: 'home', screen: 'initial' });
});

test('navigateToCart passes parameters only from outside the cart tab', async () => {
  const params = () => navigationRef.getCurrentRoute()?.params;
  await open('home', 'ProductDetailsPage');
  await act(async () => navigateToCart(navigation, { isKitLook: true }));
  expect(params()).toEqual({ isKitLook: true });
  await open('Carrinho', 'ProductDetailsPage');
  await act(async () => navigateToCart(navigation, { isKitLook: true }));
  expect(screensOf('Carrinho')).toEqual(['carrinho']);
  expect(params()).toBeUndefined();
});

test('navigating to a screen that is open in the stack returns to it', async () => {
  await open('home', 'search');
  await open('home', 'ProductDetailsPage');
  await open('home', 'search');
  expect(screensOf('home')).toEqual(['initial', 'search']);
});

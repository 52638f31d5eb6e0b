/*
 * Mounts the content page in a real stack navigator against a faked back end, and checks which
 * page is shown and which requests were made. The pages pushed on one another share a single page
 * store, so the order of pushes, returns and responses is what the first test exercises. The last
 * test needs no screen and calls the block rules directly.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import { FamilyContent } from './FamilyContent';
import { anchorIndex, visibleBlocks } from './pageRules';
import { snackbars } from '@/platform/snackbar';

/**
 * The params are loosely typed, so that a test can pass a page type that the app's own route types
 * would reject.
 */
const Stack = createStackNavigator<any>();
const navigation = createNavigationContainerRef<any>();
const PAGE = 'GET /admin/super-app/page-contents/';

const paramsOf = (id: string) => ({ type: 'content_page', id });

/**
 * Without an animation, a push or a return takes effect at once and no test has to wait for a
 * transition.
 */
const open = (id: string, type = 'content_page') =>
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="page" component={FamilyContent as any} initialParams={{ id, type }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

/**
 * With a different `answeredId` the request succeeds, yet the body belongs to another page.
 */
function publish(id: string, answeredId = id) {
  const components = [{ type: 'content_box', title: `Página ${id}` }];
  sandbox.fault(PAGE + id, { status: 200, body: { id: answeredId, components } });
}

test('a page takes the store back from the page above it, also from its late response', async () => {
  ['a', 'b', 'c'].forEach((id) => publish(id));
  await open('a');
  await screen.findByText('Página a');
  await act(() => navigation.dispatch(StackActions.push('page', paramsOf('b'))));
  await screen.findByText('Página b');
  await act(() => navigation.goBack());
  await screen.findByText('Página a');

  // The response for "c" is held before its screen opens, so that it can only arrive once "a" has
  // the focus again.
  const late = sandbox.hold(`${PAGE}c`);
  await act(() => navigation.dispatch(StackActions.push('page', paramsOf('c'))));
  await act(() => navigation.goBack());
  late.release();
  await act(() => sandbox.settled());
  await screen.findByText('Página a');
  // Takes the last character of each route, which works because the page ids here have one letter.
  // In "abaca", the second and third "a" are the page being fetched again after "b" and "c".
  expect(
    sandbox
      .requests(PAGE)
      .map(({ route }) => route.at(-1))
      .join(''),
  ).toBe('abaca');
});

test('a response with another id ends in the failure view and is not requested again', async () => {
  publish('a', 'other');
  await open('a');
  await screen.findByText('Tentar novamente');
  await act(() => sandbox.settled());
  // A reload follows only when the store held this page and then lost it. Here it never held "a",
  // so the count stays at one.
  expect(sandbox.requests(PAGE)).toHaveLength(1);
});

test('an unknown page type in the address requests nothing', async () => {
  // A plain lookup by this key on an object gives its prototype instead of undefined, so it could
  // pass for a known type.
  await open('x', '__proto__');
  await screen.findByText('Tentar novamente');
  expect(sandbox.requests('/super-app/')).toEqual([]);
});

test('a failed policy lookup is reported and loads no page', async () => {
  sandbox.fault('policies-and-terms', { status: 404 });
  await open('rules');
  await screen.findByText('Tentar novamente');
  expect(snackbars.current()?.text).toBe('Ocorreu um erro ao buscar as informações da página!');
  // The page id comes from the lookup's answer, so without one there is nothing to request.
  expect(sandbox.requests(PAGE)).toEqual([]);
});

test('the first visible hello bar keeps its place, and the later of two anchors wins', () => {
  const bar = (title: string, screens: string[]) =>
    ({ type: 'hello_bar', title, screens }) as const;
  const text = { type: 'html_text', title: 'text', anchorId: '1' } as const;
  // The "home" bar is dropped for its screen, which leaves "first" as the bar to keep.
  const blocks = visibleBlocks(
    [bar('home', ['home']), text, bar('first', ['family']), bar('second', []), text],
    false,
  );
  expect(blocks).toEqual([text, bar('first', ['family']), text]);
  // The anchor 1 matches the text at positions 0 and 2, and the later one wins. A null value
  // counts as no anchor.
  const targets = [{ id: 1 }, 'missing', null].map((value) =>
    anchorIndex(blocks, { type: 'banner', redirect: { value } }),
  );
  expect(targets).toEqual([2, -1, -1]);
});

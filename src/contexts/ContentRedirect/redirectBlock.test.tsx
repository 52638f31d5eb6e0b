/*
 * Follows content links through the real routes and checks which screen ends up open. A table
 * drives most link types from the home screen, and a held request covers the customer who
 * navigates away before the answer. External links are checked through a mocked Linking, and
 * unknown types must throw.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { redirectBlock } from './redirectBlock';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { Routes } from '@/routes/Routes';

// Links without a target print an error.
jest.spyOn(console, 'error').mockReturnValue();

type Link = Parameters<typeof redirectBlock>;

const back = { name: 'user', screen: 'menu' } as const;

/**
 * Each row holds the type, the banner, the link's value, the expected route and, optionally, a
 * subset of its params. A row that expects 'initial' means that nothing opened. A banner's
 * category wins over the value, so id 2 beats '3', and even null overrides it.
 */
const LINKS: [...link: Link, opens: string, params?: object][] = [
  ['product', {}, { id: null, value: 101000 }, 'ProductDetailsPage', { productId: 101000 }],
  ['product', {}, '999', 'initial'],
  ['product', {}, '', 'initial'],
  ['category', {}, '3', 'ProductCategories', { item: { id: 3 }, clickLocation: 'BannerHome' }],
  ['category', { category: { id: 2 } }, '3', 'ProductCategories', { item: { id: 2 } }],
  ['category', { category: null }, '3', 'initial'],
  ['category', {}, '12', 'initial'],
  ['collection', {}, { id: '2001' }, 'CollectionsProducts', { id: '2001' }],
  ['collection', {}, '../2001', 'initial'],
  ['brand_content', {}, undefined, 'about'],
  ['family_page', { back }, 'x', 'familyContent', { type: 'family_page', id: 'x', back }],
  ['norv_club', {}, undefined, 'norvClub'],
  // A guest logs in first.
  ['form', {}, { value: 7 }, 'login', { back: { screen: 'formPage', params: { formId: '7' } } }],
] as never;

test('a link opens its target, unless that does not exist or the customer has left', async () => {
  await render(<Routes initialLink="" />);
  await screen.findByLabelText('Destaques');
  for (const [type, banner, value, name, params] of LINKS) {
    await act(async () => navigate('home', { screen: 'initial' }));
    // Awaits the whole redirect, since a row that expects 'initial' would otherwise pass before
    // its lookup had finished.
    await act(async () => void (await redirectBlock(type, banner, value)));
    await waitFor(() => expect(navigationRef.getCurrentRoute()!.name).toBe(name));
    const opened = navigationRef.getCurrentRoute()!;
    // Type and value are compared with themselves only so that a failure shows which row it
    // belongs to.
    expect({ type, value, name: opened.name, params: params && opened.params }).toMatchObject({
      type,
      value,
      name,
      params,
    });
  }

  const late = sandbox.hold('productIds=102000');
  const opening = redirectBlock('product', {}, 102000);
  // Waits until the request is under way, so that the navigation falls between the press and the
  // answer.
  await late.arrived;
  await act(async () => navigate('wishes'));
  late.release();
  await act(() => opening);
  expect(navigationRef.getCurrentRoute()!.name).toBe('wishList');
});

test('an external link opens only when the page responds', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const page = `${sandbox.origin}/admin/super-app/page-contents`;
  await redirectBlock('external_link', {}, { link: page });
  await redirectBlock('external_link', {}, { url: `${page}/nowhere` });
  await redirectBlock('external_link', {}, null);
  expect(openURL.mock.calls).toEqual([[page]]);
});

// 'toString' exists on every plain object, so it guards the own-property check in the handler
// lookup.
test.each(['', 'banner', 'toString', undefined])('%p is rejected as a link type', (type) => {
  expect(() => redirectBlock(type, {}, '1')).toThrow(`Invalid banner type: ${type}`);
});

import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { settled } from '../../../../test/settled';
import { App } from '@/App';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { useProduct } from '@/stores/useProduct';

// What only a device has.
jest.mock('react-native-webview', () => ({ WebView: () => null }));
// What the start reports.
jest.spyOn(console, 'log').mockReturnValue();

const PRODUCT = { productId: '101000' };
const title = /Notebook Norv Zelo/;

beforeEach(async () => {
  await render(<App />);
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
});

test.each([
  ['home', 'initial'],
  ['categories', 'CategoriesList'],
] as const)('a step back in the tab "%s" leads to the target, once', async (tab, first) => {
  const back = { name: 'wishes', screen: 'wishList' } as const;
  await act(async () => navigate(tab, { screen: first } as never));
  await act(async () => navigate('ProductDetailsPage', { ...PRODUCT, back }));
  await screen.findByText(title);
  await act(async () => navigationRef.goBack());
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('wishList'));

  await act(async () => navigate(tab));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(first));
});

test('a product that could not be loaded is asked for again', async () => {
  sandbox.fault('yourviews?productIds=102000', { status: 500, times: 1 });
  await act(async () => navigate('ProductDetailsPage', { productId: '102000' }));
  await fireEvent.press(await screen.findByText('Tentar novamente'));
  await screen.findByRole('header', { name: /^Notebook/ });
});

test('a refresh that fails leaves the product that is being read', async () => {
  const [record] = sandbox.state.catalogue.byIds([PRODUCT.productId]);
  useProduct.getState().setProductCache(PRODUCT.productId, record as never);
  sandbox.fault('yourviews?productIds=101000', { status: 500 });
  await act(async () => navigate('ProductDetailsPage', PRODUCT));
  await waitFor(() => expect(sandbox.requests('yourviews?productIds=101000')).not.toEqual([]));
  await settled();
  expect(screen.getByRole('header', { name: title })).toBeTruthy();
  expect(screen.queryByText(/indisponível/)).toBeNull();
});

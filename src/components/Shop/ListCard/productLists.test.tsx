import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { advanceClock } from '../../../../test/advanceClock';
import { settled } from '../../../../test/settled';
import { CompleteDescription } from './CompleteDescription';
import { ProductCompleteDescription } from './ProductCompleteDescription';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { useHistory } from '@/contexts/History/HistoryProvider';
import { snackbars } from '@/platform/snackbar';
import type { CatalogProduct } from '@/services/catalogue/products';

const MICE = ['701000', '701001', '702000', '702001'];

type List = typeof ProductCompleteDescription | typeof CompleteDescription;
type Props = Parameters<typeof CompleteDescription>[0];

const draw = (Products: List, props: Props) => (
  <NavigationContainer>
    <Products isMoreLink {...props} />
  </NavigationContainer>
);
const productsOf = (ids: string[]) =>
  sandbox.state.catalogue.byIds(ids) as unknown as CatalogProduct[];
const compared = () => useCartProducts.getState().productIdCompareToProducts.map(({ id }) => id);

// Let the deferred badge requests run: the next test starts with all timers cancelled.
afterEach(() => advanceClock(1000));

test.each([[CompleteDescription], [ProductCompleteDescription]])(
  '`isRecent` shows the two most recently viewed products (%p)',
  async (Products) => {
    const historyList = ['901000', ...MICE].map((productId, id) => ({ productId, data: '', id }));
    useHistory.setState({ historyList });
    await render(draw(Products, { isRecent: true }));
    const [last] = productsOf(['901000']);
    await screen.findByLabelText(`Favoritar ${last!.productName}`);
    expect(screen.getAllByLabelText(/^Favoritar /)).toHaveLength(2);
  },
);

test('up to three products can be ticked, and leaving compare mode clears them', async () => {
  const products = productsOf(MICE);
  await render(draw(CompleteDescription, { products, isToCompare: true }));
  const boxes = screen.getAllByRole('checkbox', { name: /^Comparar / });
  for (const box of boxes) await fireEvent.press(box);
  expect(compared()).toEqual(MICE.slice(0, 3));
  expect(snackbars.current()?.text).toBe('Selecione apenas 3 produtos para comparar.');
  await fireEvent.press(boxes[0]!);
  expect(compared()).toEqual(MICE.slice(1, 3));

  await screen.rerender(draw(CompleteDescription, { products }));
  expect(compared()).toEqual([]);
});

test('only products of the same category can be compared', async () => {
  const products = productsOf(['701000', '103000']);
  await render(draw(ProductCompleteDescription, { products, isToCompare: true }));
  for (const { productName } of products) {
    await fireEvent.press(screen.getByLabelText(`Adicionar à comparação ${productName}`));
  }
  expect(compared()).toEqual(['701000']);
  expect(snackbars.current()?.text).toBe('Só é possível comparar produtos da mesma categoria.');
});

test('a failed add to the cart shows the Portuguese message, not the HTTP error', async () => {
  sandbox.fault('orderForm', { status: 500 });
  await render(draw(CompleteDescription, { products: productsOf(['701000']) }));
  await fireEvent.press(screen.getByLabelText(/^Comprar /));
  await waitFor(() =>
    expect(snackbars.current()?.text).toBe('Ocorreu um erro ao adicionar o produto ao carrinho!'),
  );
});

test('a withdrawn badge is gone the next time the card is shown', async () => {
  const list = draw(CompleteDescription, { products: productsOf(['701000']) });
  sandbox.fault('badges-association', {
    status: 200,
    body: { type: 'double', primary: 'SÓ HOJE', secondary: 'OFF' },
  });
  await render(list);
  await screen.findByText(/SÓ HOJE/);
  await screen.unmount();

  const before = sandbox.requests('badges-association').length;
  sandbox.fault('badges-association', { status: 404 });
  await render(list);
  await waitFor(() =>
    expect(sandbox.requests('badges-association').length).toBeGreaterThan(before),
  );
  await settled();
  expect(screen.queryByText(/SÓ HOJE/)).toBeNull();
});

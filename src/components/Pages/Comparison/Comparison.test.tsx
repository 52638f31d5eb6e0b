/*
 * Runs both comparison screens inside the whole app, against a sandbox that can fail, hold and
 * count requests. Each test fills the comparison list in the store, opens a screen through `open`,
 * and then checks what is shown and which requests were sent.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { settled } from '../../../../test/settled';
import { App } from '@/App';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { navigate, navigationRef } from '@/navigation/navigationRef';

// The app logs its start.
jest.spyOn(console, 'log').mockReturnValue();

const DEFAULT_SUMMARY = 'Não foi possível gerar recomendação no momento.';
/**
 * Shared start of both AI request names, so a search for it finds either call.
 */
const AI = 'comparador_inteligente';

/**
 * The container must be ready before `navigate` can work. The list is set first, so the screen
 * finds it on its first render.
 */
async function open(name: 'ProductComparisonNew' | 'CompareToProducts', list: unknown[]) {
  await render(<App />);
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  await act(async () => useCartProducts.setState({ productIdCompareToProducts: list as never }));
  await act(async () => navigate('home', { screen: name }));
}

test('compares the listed products, drops a superseded run and empties the list on closing', async () => {
  // The title loses its trailing dash. Only the text up to the first colon is cut, which leaves
  // "16 GB: DDR5" whole, and a bullet without a colon is just trimmed.
  const specs_comparison = {
    'Memória -': { bullets_comparison: [null, 'B: 16 GB: DDR5', ' avulso '], verdict: 'B vence' },
  };
  sandbox.fault(`${AI}_specs`, { status: 200, body: { data: { specs_comparison } } });
  // Mixes an object with a numeric id, a duplicate, a padded id and an unknown one. The product
  // request has three distinct ids, and the AI receives only the two that were found.
  const list = [{ id: 101000, model: 'X' }, '101000', ' 103000 ', '999'];
  await open('ProductComparisonNew', list);
  await screen.findByText(/^Para jogos/);
  expect(sandbox.requests('productIds=101000,103000,999')).toHaveLength(1);
  expect(JSON.parse(sandbox.requests(`${AI}_general`)[0]!.body)).toEqual({
    products_ids: ['101000', '103000'],
    target_audience: 'gamer_performance',
    tone: 'neutro',
  });
  // The model stored with the list entry wins over the one in the product's record.
  screen.getByText('Modelo: X');
  // The null bullet keeps its column, so the second value stays with the second product.
  expect(screen.getByText('16 GB: DDR5').parent).toHaveTextContent(/Norv Alísio/);
  screen.getByText('avulso');
  await fireEvent.press(screen.getByLabelText('Expandir insight de Memória'));
  screen.getByText(/B: 16 GB: DDR5/);

  // Holds the second answer back while the list shrinks to one product. Once released, it belongs
  // to a superseded run and must not replace the default summary.
  const late = sandbox.hold(`${AI}_general`);
  await fireEvent.press(screen.getByText('Dia a dia'));
  await waitFor(() => expect(sandbox.requests(`${AI}_general`)).toHaveLength(2));
  await act(async () =>
    useCartProducts.setState({ productIdCompareToProducts: [{ id: '101000', model: '' }] }),
  );
  await screen.findByText(DEFAULT_SUMMARY);
  late.release();
  await settled();
  expect(screen.queryByText(/^Para o dia a dia/)).toBeNull();

  // Closing removes the screen from the stack, which triggers the clearing of the list.
  await fireEvent.press(screen.getByLabelText('Fechar'));
  expect(useCartProducts.getState().productIdCompareToProducts).toEqual([]);
});

test('products of different kinds are shown but not sent to the AI', async () => {
  await open('ProductComparisonNew', ['101000', '701000']);
  await screen.findByText(/categorias diferentes/);
  expect(screen.getAllByText(/^Modelo: /)).toHaveLength(2);
  expect(sandbox.requests(AI)).toEqual([]);
});

test('one failed AI call discards the other, and a failed product request keeps the cards', async () => {
  sandbox.fault(`${AI}_general`, { status: 500 });
  await open('ProductComparisonNew', ['101000', '103000']);
  await screen.findByText(DEFAULT_SUMMARY);
  // The specs request wasn't made to fail, yet its section is absent: the two results are shown
  // together or not at all.
  expect(screen.queryByText('Veja as diferenças item a item')).toBeNull();

  sandbox.fault('productIds=101000,103000', { status: 500 });
  await fireEvent.press(screen.getByText('Executivo'));
  await screen.findByText(DEFAULT_SUMMARY);
  expect(screen.getAllByText(/^Modelo: /)).toHaveLength(2);
  // Still one call: after the failed product request, the new purpose never reached the AI.
  expect(sandbox.requests(`${AI}_general`)).toHaveLength(1);
});

test('the attribute table uses the first product’s rows and stays after a failed reload', async () => {
  await open('CompareToProducts', [{ id: '101000' }, { id: '701000' }]);
  // One label per column; the second is transparent but still rendered.
  expect(await screen.findAllByText('Processador')).toHaveLength(2);
  expect(screen.getAllByText('-').length).toBeGreaterThan(0);

  sandbox.fault('product-comparisons', { status: 500 });
  // Leaving and coming back counts as a new visit, which sends the second request.
  await act(async () => navigate('home', { screen: 'about' }));
  await act(async () => navigationRef.goBack());
  await waitFor(() => expect(sandbox.requests('product-comparisons')).toHaveLength(2));
  expect(await screen.findAllByText('Processador')).toHaveLength(2);
});

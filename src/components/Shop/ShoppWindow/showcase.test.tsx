/*
 * Renders showcases and single cards against the sandbox back end and checks what appears, what is
 * requested and what re-renders. The showcase tests go through `show`, while the last test draws
 * the grid cards directly, so that a Profiler around each one can report its renders.
 */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Profiler } from 'react';
import { SWRConfig } from 'swr';
import { settled } from '../../../../test/settled';
import * as specs from '../ProductSpecs/buildProductSpecs';
import { GridCard } from './GridCard';
import { ShoppWindow } from './index';
import type { CatalogProduct } from '@/services/catalogue/products';

const IDS = ['101000', '701000', '901000'];

/**
 * Each render gets an SWR cache of its own; with a shared one, products loaded by an earlier test
 * could answer a later one without a request. `showcase` is spread last, so a test can replace the
 * default ids.
 */
const show = (showcase: Partial<Parameters<typeof ShoppWindow>[0]>) =>
  render(
    <SWRConfig value={{ provider: () => new Map() }}>
      <NavigationContainer>
        <ShoppWindow productsId={IDS} {...showcase} />
      </NavigationContainer>
    </SWRConfig>,
  );

test('a landing page shows the product count, and only a collection shows "Ver todos"', async () => {
  // The ids are joined into one string here and given as an array of numbers further down, which
  // covers both accepted forms.
  await show({ title: 'Ofertas', isLP: true, showcaseType: 'vertical', productsId: IDS.join(',') });
  await waitFor(() => expect(screen.getAllByRole('link')).toHaveLength(3));
  expect(screen.getByText('3 resultados')).toBeTruthy();
  expect(screen.queryByText('Ver todos')).toBeNull();

  await screen.unmount();
  await show({ isLP: true, productsId: [701000], redirect: { id: 2011, type: 'collection' } });
  await waitFor(() => expect(screen.getByText('1 resultado')).toBeTruthy());
  expect(screen.getByText('Ver todos')).toBeTruthy();
});

test('a showcase without ids requests no products', async () => {
  await show({ title: 'Ofertas', productsId: '' });
  expect(screen.getByText('Ofertas')).toBeTruthy();
  // Leaves time for an unwanted request to go out. Without this wait the empty list below would
  // prove nothing.
  await settled();
  expect(sandbox.requests('/yourviews')).toEqual([]);
});

test.each(['vertical', 'horizontal'])('a %s card that throws hides only itself', async (type) => {
  // React reports an error that a boundary catches through console.error, which would clutter the
  // test output.
  const consoleError = jest.spyOn(console, 'error').mockReturnValue();
  const [first, second] = sandbox.state.catalogue.products;
  // Keeps the real function before the spy replaces it on the module. Calling
  // `specs.buildProductSpecs` inside the mock would call the mock again without end.
  const { buildProductSpecs } = specs;
  const throwing = jest.spyOn(specs, 'buildProductSpecs').mockImplementation((product) => {
    if (product?.productName === first!.productName) throw new Error('No specifications');
    return buildProductSpecs(product);
  });
  // Limits the response to two products, so that one failing card leaves exactly one link.
  sandbox.fault('/yourviews', { status: 200, body: [first, second] });
  await show({ showcaseType: type });
  expect(await screen.findAllByRole('link')).toHaveLength(1);
  expect(screen.getByText(second!.productName)).toBeTruthy();
  consoleError.mockRestore();
  throwing.mockRestore();
});

test('pressing a heart re-renders its own card and none of the other 99', async () => {
  const products = sandbox.state.catalogue.products.slice(0, 100) as unknown as CatalogProduct[];
  const drawn: string[] = [];
  await render(
    <NavigationContainer>
      {products.map((product) => (
        <Profiler key={product.productId} id={product.productId} onRender={(id) => drawn.push(id)}>
          <GridCard product={product} />
        </Profiler>
      ))}
    </NavigationContainer>,
  );
  // The shop's Pix discount arrives and re-renders every card.
  await settled();
  // Drops the renders recorded so far, so that only those caused by the press are compared.
  drawn.length = 0;
  const { productId, productName } = products[41]!;
  await fireEvent.press(screen.getByLabelText(`Favoritar ${productName}`));
  await waitFor(() => expect(screen.getByLabelText(/^Remover /)).toBeTruthy());
  // The pressed card may render more than once, since a set ignores repeats, but a single id from
  // another card fails the test.
  expect(new Set(drawn)).toEqual(new Set([productId]));
});

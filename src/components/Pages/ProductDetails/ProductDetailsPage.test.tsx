/*
 * Runs the whole app against the sandbox and opens the product page by navigation. Many cases
 * first put a record in the product cache, so the page shows that one while its refresh is
 * faulted, held or edited. This lets them compare what is on screen before and after the refreshed
 * record arrives. Others cover going back, retrying, the availability notice and the kit.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { offerOf } from '../../../../sandbox/catalogue/data/product';
import { device } from '../../../../test/device';
import { settled } from '../../../../test/settled';
import { App } from '@/App';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { getKitLook, type KitLookItem } from '@/services/catalogue/kits';
import type { CatalogProduct } from '@/services/catalogue/products';
import { useProduct } from '@/stores/useProduct';
import { convertPriceForReal } from '@/utils/prices';

// The app logs its start.
jest.spyOn(console, 'log').mockReturnValue();

const PRODUCT = { productId: '101000' };
const title = /Notebook Norv Zelo/;

const openProduct = (params: { productId: string }) =>
  navigate('home', { screen: 'ProductDetailsPage', params });

// Each test navigates from outside the components, which works only once the navigation container
// is ready.
beforeEach(async () => {
  await render(<App />);
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
});

test.each([
  ['home', 'initial'],
  ['categories', 'CategoriesList'],
] as const)('going back in the tab "%s" opens the back target once', async (tab, first) => {
  // The target lies in another tab, so going back has to leave the current one.
  const back = { name: 'wishes', screen: 'wishList' } as const;
  await act(async () => navigate(tab, { screen: first } as never));
  await act(async () =>
    navigate(tab, { screen: 'ProductDetailsPage', params: { ...PRODUCT, back } }),
  );
  await screen.findByText(title);
  await act(async () => navigationRef.goBack());
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('wishList'));

  // Returning to the tab must show its first screen. If the product were still there, its back
  // target could open a second time.
  await act(async () => navigate(tab));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(first));
});

test.each([
  ['Não foi possível carregar o produto.', { status: 500 }],
  ['Produto não encontrado.', { status: 200, body: [] }],
])('%s "Tentar novamente" requests the product again', async (text, fault) => {
  // The fault applies to one request only, so the retry gets the real product.
  sandbox.fault('yourviews?productIds=102000', { ...fault, times: 1 });
  await act(async () => openProduct({ productId: '102000' }));
  await screen.findByText(text);
  await fireEvent.press(screen.getByText('Tentar novamente'));
  await screen.findByRole('header', { name: /^Notebook/ });
});

const ROUTE = 'yourviews?productIds=101000';
/**
 * This is the sandbox's own record, not a copy: a change made to it also alters what the route
 * answers.
 */
const fullRecord = () => sandbox.state.catalogue.byIds([PRODUCT.productId])[0]!;

/** Opens the product with a cached record, as a tap on its card does. */
async function openCached(record: object) {
  useProduct.getState().setProductCache(PRODUCT.productId, record as never);
  await act(async () => openProduct(PRODUCT));
  // Waits until the refresh was really requested, so that a fault or hold set beforehand is in
  // effect.
  await waitFor(() => expect(sandbox.requests(ROUTE)).not.toEqual([]));
}

test.each([
  { status: 500 },
  { status: 200, body: [] },
  { status: 200, body: '<html>Gateway</html>' },
])('the product stays on screen when its refresh gives %j', async (fault) => {
  sandbox.fault(ROUTE, fault);
  await openCached(fullRecord());
  // Lets the failed refresh run its course; checking earlier would pass before it could do any
  // harm.
  await settled();
  expect(screen.getByRole('header', { name: title })).toBeTruthy();
  expect(screen.queryByText(/indisponível/)).toBeNull();
});

test('the gallery follows the refreshed record, and the AR link is requested once', async () => {
  const [sku] = fullRecord().items;
  sku!.Videos = ['https://videos.example/v/101000'];
  // The card's copy has one image and no video, while the record behind the route has them all.
  // The test can thus tell which of the two the gallery is showing.
  const card = { ...fullRecord(), items: [{ ...sku, images: [sku!.images[0]], Videos: [] }] };
  // Holding the answer gives the test time to see the gallery of the cached record first.
  const refresh = sandbox.hold(ROUTE);
  await openCached(card);
  await screen.findByRole('button', { name: 'Imagem 1 de 1' });
  refresh.release();

  await fireEvent.press(await screen.findByRole('button', { name: /^Vídeo 1 de/ }));
  await fireEvent.press(screen.getByRole('button', { name: /^Imagem 2 de/ }));
  await fireEvent.press(screen.getByRole('button', { name: 'Ampliar imagem 3' }));
  await screen.findByText(`3 de ${sku!.images.length}`);
  await settled();
  // The page has shown two versions of the record by now, but the second must not repeat the
  // request.
  expect(sandbox.requests('metaverso')).toHaveLength(1);
});

test('a block that fails to render is hidden alone, and returns with a valid record', async () => {
  // React logs every caught error.
  jest.spyOn(console, 'error').mockReturnValue();
  // Without the hold, the valid record could replace the broken one before the failure is seen.
  const refresh = sandbox.hold(ROUTE);
  await openCached({ ...fullRecord(), items: [{ ...fullRecord().items[0], images: 'broken' }] });
  // This text belongs to a different block, so finding it shows that the rest of the page still
  // renders.
  await screen.findByText('Ver todas as perguntas');
  expect(screen.queryByRole('button', { name: 'Ampliar imagem 1' })).toBeNull();
  refresh.release();
  await screen.findByRole('button', { name: 'Ampliar imagem 1' });
});

test('"AVISE-ME" sends nothing without a push token, and reports a repeated registration', async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  // A quantity of zero is what makes the page offer "AVISE-ME" instead of a purchase.
  offerOf(fullRecord()).AvailableQuantity = 0;
  await openCached(fullRecord());
  await fireEvent.press(await screen.findByText('AVISE-ME'));
  async function register() {
    await fireEvent.changeText(await screen.findByLabelText('Nome'), 'Ana');
    await fireEvent.changeText(screen.getByLabelText('E-mail'), 'ana@example.com');
    await settled();
    // The text can appear on the page as well as in the form; the last match is the form's button.
    await fireEvent.press(screen.getAllByText('AVISE-ME').at(-1)!);
  }

  // The token is refused until the returned function is called, so the first registration fails
  // and the second goes through.
  const allowToken = device.refuse('push.token');
  await register();
  await screen.findByText('Ocorreu algum erro na requisição, tente novamente.');
  allowToken();
  await register();
  await screen.findByText('E-mail cadastrado com sucesso!');
  // A single entry proves that the refused attempt sent nothing. The productId field carries the
  // SKU id 1010001, not the product id 101000.
  expect(sandbox.requests('notifyme').map(({ body }) => JSON.parse(body))).toEqual([
    {
      productId: '1010001',
      userData: { name: 'Ana', email: 'ana@example.com', fcm: 'push-token' },
    },
  ]);

  await fireEvent.press(screen.getByText('Voltar'));
  await register();
  await screen.findByText('Cadastro já realizado!');
});

// The two rows cover an offer marked as unavailable and an item without any seller.
test.each([{ IsAvailable: false }, undefined])(
  'a product with the offer %j is not sold through its kit either',
  async (offer) => {
    sandbox.fault(ROUTE, {
      edit([product]: CatalogProduct[]) {
        product!.items[0]!.sellers = offer ? [{ commertialOffer: offer }] : [];
        return [product];
      },
    });
    await act(async () => openProduct(PRODUCT));
    await screen.findByText('AVISE-ME');
    await settled();
    // The kit was requested, so its absence below comes from the offer and not from a request that
    // was never made.
    expect(sandbox.requests('kitlooks/1010001')).toHaveLength(1);
    expect(screen.queryByText('Personalize o seu Kit')).toBeNull();
  },
);

test('a ticked kit item joins the total, and is not added once the kit is gone', async () => {
  await openCached(fullRecord());
  const [item] = (await getKitLook('1010001')) as [KitLookItem];
  await fireEvent.press(await screen.findByRole('checkbox', { name: item.name }));
  // The expected total is the product's price plus the discounted price of the ticked item.
  const total = convertPriceForReal(offerOf(fullRecord()).Price + item.priceWithDiscount!);
  expect(screen.getByText(/^Preço total/)).toHaveTextContent(`Preço total: ${total}`);

  // A refreshed record with another SKU, which has no kit.
  sandbox.fault('kitlooks/', { status: 200, body: [] });
  const { items } = sandbox.state.catalogue.byIds(['103000'])[0]!;
  const { setProductCache } = useProduct.getState();
  // The product id stays the same, so the page is not remounted and the earlier tick is not
  // cleared that way.
  await act(async () => setProductCache(PRODUCT.productId, { ...fullRecord(), items } as never));
  await waitFor(() => expect(screen.queryByText('Personalize o seu Kit')).toBeNull());
  await fireEvent.press(screen.getByText('Adicionar ao carrinho'));
  await waitFor(() => expect(sandbox.requests('/items')).toHaveLength(1));
  // toMatchObject also compares the length of arrays, so a leftover kit item would fail here.
  expect(JSON.parse(sandbox.requests('/items')[0]!.body).orderItems).toMatchObject([
    { id: '1030001' },
  ]);
});

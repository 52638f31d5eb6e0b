/*
 * Opens categories and collections, scrolls through them and compares the cards with the sandbox's
 * own catalogue. Most tests first shrink that catalogue to a known number of notebooks, then
 * derive the expected models, order and totals from it. The page numbers that the shop was asked
 * for show whether a page was skipped, repeated or requested beyond the end. Faults and held
 * responses cover retries and late answers.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/createSandbox.ts';
import { type CatalogProduct, offerOf } from '../sandbox/catalogue/data/product.ts';
import { expectAccessible } from './accessibility.ts';
import { expect, test } from './shopper.ts';
import { pressBack } from './steps/controls.ts';

/** Matches a notebook model such as "ZL15-001". */
const MODEL = /[A-Z]{2}\d{2}-\d{3}/;
/**
 * The total is part of the text, so this fits only tests that keep 23 notebooks.
 */
const END = 'Você já viu todos os 23 itens';

const modelOf = ({ Modelo }: CatalogProduct) => Modelo[0]!;
const press = (page: Page, name: string) => page.getByRole('button', { name }).click();
const cards = (page: Page) => page.getByRole('link').filter({ hasText: /-\d{3}/ });
/**
 * Lists the page numbers as strings in the order of the requests, repeats included, so a retry
 * shows up as '2', '2'.
 */
const pagesAsked = (shop: Sandbox) =>
  shop.requests('/products/search?').map(({ route }) => /page=(\d+)/.exec(route)?.[1]);

/** Reduces the catalogue to `count` assorted notebooks. */
function keepNotebooks(shop: Sandbox, count: number): CatalogProduct[] {
  const { catalogue } = shop.state;
  const notebooks = catalogue.products.filter(({ categories }) =>
    categories.includes('/Notebooks/'),
  );
  // Replaces the list in the shop's state, so call this before the page asks for products. The
  // returned array is the one the shop now holds.
  catalogue.products = notebooks.slice(0, count);
  return catalogue.products;
}

async function open(page: Page, name: string) {
  await page.goto('/categorias');
  await page.getByRole('link', { name, exact: true }).click();
}

/** Scrolls until the text is visible and returns the models seen, in order. */
async function scrollTo(page: Page, text: string): Promise<string[]> {
  const models: string[] = [];
  await expect(cards(page).first()).toBeVisible();
  // Wheel events go to whatever lies under the pointer, so it has to rest on the list first.
  await page.mouse.move(180, 400);
  // Each failed attempt runs the block again. `models` lives outside it and keeps growing between
  // attempts.
  await expect(async () => {
    const shown = (await cards(page).allTextContents()).map((card) => MODEL.exec(card)![0]);
    // Neighbouring views share cards, and only the new ones may be added. With A, B, C collected
    // and B, C, D shown, the overlap starts at 1, so the first 3 - 1 = 2 cards are skipped and D
    // is added. If the first card is new, all are added; an empty view adds nothing.
    const overlap = models.indexOf(shown[0]!);
    models.push(...shown.slice(overlap < 0 ? 0 : models.length - overlap));
    await page.mouse.wheel(0, 350);
    // The short timeout lets the next scroll follow quickly instead of waiting for a text that is
    // still far away.
    await expect(page.getByText(text)).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [50] });
  return models;
}

test('a category: every product once, then filter, order and sub-category', async ({
  page,
  shop,
}) => {
  const notebooks = keepNotebooks(shop, 23);
  await open(page, 'Notebooks');
  expect(await scrollTo(page, END)).toEqual(notebooks.map(modelOf));
  await shop.settled();
  // Scrolling on at the end must not request a fourth page.
  await page.mouse.wheel(0, 350);
  await shop.settled();
  expect(pagesAsked(shop)).toEqual(['1', '2', '3']);

  await press(page, 'Filtro');
  await page.getByRole('checkbox', { name: 'Menor Preço' }).click();
  await page.getByRole('tab', { name: 'Memória RAM' }).click();
  await page.getByRole('checkbox', { name: '16 GB DDR5' }).click();
  // The second tap must not open the tab below the button.
  await page.getByRole('button', { name: 'Aplicar filtros' }).dblclick();
  // The expected result comes from the same catalogue. `filter` makes a new array, so sorting it
  // leaves the shop's order alone.
  const wanted = notebooks
    .filter((notebook) => (notebook['Memória RAM'] as string[])[0] === '16 GB DDR5')
    .sort((a, b) => offerOf(a).Price - offerOf(b).Price);
  await expect(page.getByText(`${wanted.length} resultados`)).toBeVisible();
  await expect(page.getByText('Você filtrou por: 16 GB DDR5')).toBeVisible();
  await expect(cards(page).first()).toContainText(modelOf(wanted[0]!));

  // Taken from the filtered and sorted list, because choosing the sub-category must keep both
  // filter and order. The array given to `toHaveText` checks the number of cards too.
  const gamer = wanted.filter(({ categoryId }) => categoryId === '12');
  await press(page, 'Gamer');
  await expect(page.getByText('Notebooks - Gamer')).toBeVisible();
  await expect(cards(page)).toHaveText(gamer.map((each) => new RegExp(modelOf(each))));
});

test('a page that fails in the middle of a listing is requested again', async ({ page, shop }) => {
  const notebooks = keepNotebooks(shop, 23);
  shop.fault('/products/search?page=2', { status: 500, times: 1 });
  // Fail the product-record request of the third page.
  shop.fault(`productIds=${notebooks[20]!.productId}`, { status: 500, times: 1 });
  await open(page, 'Notebooks');
  expect(await scrollTo(page, END)).toEqual(notebooks.map(modelOf));
  // Page 2 is repeated after its search failed, and page 3 after its product records failed,
  // although that search itself had succeeded.
  expect(pagesAsked(shop)).toEqual(['1', '2', '2', '3', '3']);
});

test('a late response for a previous filter is ignored', async ({ page, shop }) => {
  await open(page, 'Notebooks');
  // The answer for Gamer is held until the one for the later choice is on screen. The second wait
  // after its release gives the page the chance to show it wrongly.
  const previous = shop.hold('fq=C:/1/12/');
  await press(page, 'Gamer');
  await press(page, '2 em 1');
  await expect(page.getByText('Notebooks - 2 em 1')).toBeVisible();
  await shop.settled();
  previous.release();
  await shop.settled();
  const first = shop.state.catalogue.products.find(({ categoryId }) => categoryId === '14')!;
  await expect(cards(page).first()).toContainText(modelOf(first));
});

test('a category that fails to load can be retried', async ({ page, shop }) => {
  // Only the first request fails, so the retry can succeed.
  shop.fault('/products/search', { status: 500, times: 1 });
  await open(page, 'Mouses');
  await press(page, 'Tentar novamente');
  await expect(cards(page).first()).toBeVisible();
});

test('a menu collection is filtered by its products’ attributes', async ({ page, shop }) => {
  await open(page, 'Mais vendidos');
  await expect(cards(page).first()).toBeVisible();
  await press(page, 'Filtro');
  await page.getByRole('tab', { name: 'Cor' }).click();
  await page.getByRole('checkbox', { name: 'Preto', exact: true }).click();
  await page.getByRole('tab', { name: 'Ordenar' }).click();
  await page.getByRole('checkbox', { name: 'Maior Preço' }).click();
  await press(page, 'Aplicar filtros');
  // `dearest` is split off the sorted list, which is why the total is `others.length + 1`.
  const [dearest, ...others] = shop.state.catalogue.products
    .filter(({ productClusters }) => 2001 in productClusters)
    .filter((product) => (product.Cor as string[])?.[0] === 'Preto')
    .sort((a, b) => offerOf(b).Price - offerOf(a).Price);
  await expect(page.getByText(`${others.length + 1} resultados`)).toBeVisible();
  await expect(cards(page).first()).toContainText(modelOf(dearest!));
});

test('a collection opened by URL loads page by page', async ({ page, shop }) => {
  // Puts all 13 notebooks into the collection before the page asks for it.
  for (const { productClusters } of keepNotebooks(shop, 13))
    productClusters[2001] = 'Mais vendidos';
  await page.goto('/colecao/2001');
  await expect(page.getByRole('heading', { name: 'Mais vendidos' })).toBeVisible();
  await expect(page.getByText('13 produtos')).toBeVisible();
  await expectAccessible(page);
  await scrollTo(page, 'Carregar mais produtos');
  // Set after the first page has loaded, so it strikes the request that the button sends.
  shop.fault('/products/search?page=2', { status: 500, times: 1 });
  await press(page, 'Carregar mais produtos');
  // The failure has to be handled before the button is pressed again.
  await shop.settled();
  await press(page, 'Carregar mais produtos');
  await expect(page.getByText('Carregar mais produtos')).toHaveCount(0);
  expect(pagesAsked(shop)).toEqual(['1', '2', '2']);
});

test('going back from a product keeps the category’s state', async ({ page, shop }) => {
  // The thirteenth of 23, far enough down that its card has to be scrolled to.
  const notebook = keepNotebooks(shop, 23)[12]!;
  const card = cards(page).filter({ hasText: modelOf(notebook) });
  await open(page, 'Notebooks');
  await scrollTo(page, modelOf(notebook));
  await card.click();
  await expect(page).toHaveURL(`/produto/${notebook.productId}`);
  await pressBack(page);
  // Nothing scrolls here, so the card is in view only if the page restored its products and
  // position.
  await expect(card).toBeInViewport();
});

test('the menu expands and opens categories, collections, product selections and pages', async ({
  page,
}) => {
  await page.goto('/categorias');
  const entry = (name: string) => page.getByRole('link', { name, exact: true });
  // The entry must be absent at first, or the expansion below would prove nothing.
  await expect(entry('Lançamentos')).toHaveCount(0);
  await press(page, 'Subcategorias de Ofertas');

  for (const [name, hasFilters] of [
    ['Lançamentos', true],
    ['Escolhas da casa', false],
  ] as const) {
    await entry(name).click();
    await expect(page.getByRole('heading', { name })).toBeVisible();
    await expect(cards(page).first()).toBeVisible();
    await expect(page.getByRole('button', { name: 'Filtro' })).toHaveCount(hasFilters ? 1 : 0);
    // The next entry is clicked without expanding the menu again, so going back must leave it
    // open.
    await pressBack(page);
  }
  await entry('Volta às aulas').click();
  await expect(page).toHaveURL(/\/pagina\/content_page\/volta-as-aulas$/);
});

import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/createSandbox.ts';
import { customers } from '../sandbox/customers/data/customers.ts';
import { offerOf } from '../sandbox/catalogue/data/product.ts';
import { CALLBACK, type Callback } from '../src/analytics/vendors/marketingAutomation.ts';
import { expect, test } from './shopper.ts';

declare const vendorCalls: (name: string) => [[string, string, string, Callback]];

const FAILURE_RED = 'rgb(220, 53, 69)';

const press = (page: Page, name: string) => page.getByRole('button', { name }).first().click();
const title = (page: Page) => page.getByRole('heading').first();

/** The SKUs of each add-to-cart request, in order. */
const adds = (shop: Sandbox) =>
  shop
    .requests('POST /proxy/api/checkout/pub/orderForm/')
    .filter(({ route }) => route.endsWith('/items'))
    .map(({ body }) => JSON.parse(body).orderItems.map(({ id }: { id: string }) => id));

const cartId = (shop: Sandbox) =>
  /orderForm\/(\w+)\/items$/.exec(shop.requests('/items')[0]!.route)![1]!;

test('from the banner to the cart with a kit', async ({ page, shop }) => {
  await page.goto('/');
  await press(page, 'Comprar');
  await expect(title(page)).toContainText('Notebook Norv Alísio');

  const ticks = page.getByRole('checkbox');
  await ticks.nth(0).click();
  await ticks.nth(1).click();
  await press(page, 'Adicionar ao carrinho');
  await expect(page.getByText('Produtos adicionados ao carrinho com sucesso!')).toBeVisible();
  const [kitAdd, ...others] = adds(shop);
  expect(kitAdd).toHaveLength(3);
  expect(kitAdd![0]).toBe('1030001');
  expect(others).toEqual([]);
  await expect(ticks.nth(0)).not.toBeChecked();

  await press(page, 'Comprar');
  await expect(page).toHaveURL(/\/carrinho$/);
  const cart = shop.state.carts.find(cartId(shop))!;
  expect(cart.lines.map(({ sku, quantity }) => [sku, quantity])).toEqual([
    ['1030001', 2],
    [kitAdd![1], 1],
    [kitAdd![2], 1],
  ]);
  expect(adds(shop)).toHaveLength(1);
});

test('a kit with one piece in the cart, one new and one sold out since', async ({ page, shop }) => {
  await page.goto('/produto/103000');
  await press(page, 'Adicionar ao carrinho');
  await expect.poll(() => adds(shop)).toHaveLength(1);
  await expect(page.getByText(/com sucesso!$/)).toBeVisible();
  const ticks = page.getByRole('checkbox');
  await ticks.nth(0).click();
  await ticks.nth(1).click();
  const [, soldOut] = (await ticks.evaluateAll((all) =>
    all.map((tick) => tick.getAttribute('aria-label')),
  )) as string[];
  const product = shop.state.catalogue.products.find((each) => each.productName === soldOut)!;
  offerOf(product).AvailableQuantity = 0;

  await press(page, 'Adicionar ao carrinho');
  await expect(page.getByText('Produto indisponível, não foi possível adicionar!')).toBeVisible();
  await shop.settled();
  const { lines } = shop.state.carts.find(cartId(shop))!;
  expect(lines).toMatchObject([{ sku: '1030001', quantity: 2 }, { quantity: 1 }]);
  expect(lines.map(({ sku }) => sku)).not.toContain(product.items[0]!.itemId);
});

test('a failed add shows an error and no success message', async ({ page, shop }) => {
  await page.goto('/produto/101000');
  shop.fault('POST /proxy/api/checkout/pub/orderForm', { status: 500 });
  await press(page, 'Adicionar ao carrinho');
  const message = page.getByText('Ocorreu um erro ao adicionar o produto ao carrinho!');
  await expect(message.locator('..')).toHaveCSS('background-color', FAILURE_RED);
  await expect(page.getByText(/com sucesso/)).toHaveCount(0);
});

test('a second press during an add adds one more unit', async ({ page, shop }) => {
  await page.goto('/produto/101000');
  const add = shop.hold('POST /proxy/api/checkout/pub/orderForm');
  const button = page.getByRole('button', { name: 'Adicionar ao carrinho' }).first();
  await button.dblclick();
  add.release();
  await expect(page.getByRole('button', { name: 'Carrinho, 2 itens' })).toBeVisible();
  expect(adds(shop)).toEqual([['1010001']]);
});

test('opening another product on the same screen shows nothing of the previous one', async ({
  page,
  shop,
}) => {
  // The previous product's responses arrive after the new one is shown.
  const late = ['kitlooks/1010001', 'productIds=101000', 'review/101000'].map((route) =>
    shop.hold(route),
  );
  await page.goto('/produto/101000');
  await expect.poll(() => shop.requests('productIds=101000').length).toBeGreaterThan(0);
  const screen = page.getByRole('button', { name: 'Voltar' });
  await screen.evaluate((element) => element.setAttribute('data-screen', 'former'));
  // Simulate a tap on a marketing in-app message.
  await page.evaluate((type) => {
    const [[, , , callback]] = vendorCalls('marketingAutomation.init');
    callback(type, { data: { productId: '701000' } });
  }, CALLBACK.inAppButtonClick);
  await expect(title(page)).toContainText('Mouse Gamer');
  await expect(screen).toHaveAttribute('data-screen', 'former');
  await press(page, 'Favoritar');
  const wished = await page.evaluate(() => localStorage['@norvZuvido:wishlist']);
  expect(JSON.parse(wished)).toMatchObject([{ data: { id: '701000' } }]);
  await shop.settled();
  late.forEach(({ release }) => release());
  await shop.settled();

  await expect(title(page)).toContainText('Mouse Gamer');
  await expect(page.getByText('Personalize o seu Kit')).toHaveCount(0);
  const pictures = await page
    .getByRole('button', { name: /^Imagem/ })
    .locator('img')
    .evaluateAll((all) => all.map((picture) => (picture as HTMLImageElement).src));
  expect(pictures).toHaveLength(4);
  for (const address of pictures) expect(address).toContain('/arquivos/ids/701000');
  await press(page, 'Adicionar ao carrinho');
  await expect.poll(() => adds(shop)).toEqual([['7010001']]);
});

test("an adult whose data don't match is asked to confirm them before he can buy", async ({
  page,
  shop,
}) => {
  const token = shop.state.sessions.start(customers.mismatch.email);
  await page.addInitScript((text) => sessionStorage.setItem('@norvZuvido:token', text), token);
  await page.goto('/produto/101000');
  const closeNotice = async () => {
    await expect(page.getByText('Precisamos confirmar seus dados')).toBeVisible();
    await page.getByText('Agora não', { exact: true }).click();
    await expect(page.getByText('Precisamos confirmar seus dados')).toHaveCount(0);
  };
  await shop.settled();
  for (const name of ['Adicionar ao carrinho', 'Comprar']) {
    await press(page, name);
    await closeNotice();
  }
  expect(adds(shop)).toEqual([]);
  expect(page.url()).toContain('/produto/101000');
});

test('estimates delivery for a known and an unknown postal code', async ({ page, shop }) => {
  await page.goto('/produto/101000');
  const field = page.getByLabel('CEP', { exact: true });
  await field.fill('01001000');
  await expect(field).toHaveValue('01001-000');
  await press(page, 'Calcular');
  await expect(page.getByText('Formas de Entrega')).toBeVisible();
  await expect(page.getByText('Frete Grátis!')).toBeVisible();
  await expect(page.getByText('5 dias úteis')).toBeVisible();

  await field.fill('99999999');
  await press(page, 'Calcular');
  await expect(page.getByText('CEP não encontrado.')).toBeVisible();
  await expect(field).toHaveValue('');
  await expect(page.getByText('Não sei o CEP')).toBeVisible();
  expect(shop.requests('simulation')).toHaveLength(1);
});

test('Escape closes the full-screen video, also after a click on it', async ({ page }) => {
  await page.goto('/produto/103000');
  const dialog = page.getByRole('dialog', { name: 'Vídeo do produto' });
  const video = dialog.locator('iframe');
  for (const clicksVideo of [false, true]) {
    await page.getByRole('button', { name: /Windows.*rápido/ }).click();
    await expect(video.contentFrame().locator('img').first()).toBeAttached();
    if (clicksVideo) await video.click();
    await expect(video).not.toBeFocused();
    // React Native for Web ignores Escape until the modal has faded in.
    await expect(async () => {
      await page.keyboard.press('Escape');
      await expect(dialog).toBeHidden({ timeout: 1000 });
    }).toPass({ timeout: 10_000 });
  }
});

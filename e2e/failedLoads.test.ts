import type { Locator, Page } from '@playwright/test';
import { customers } from '../sandbox/customers/data/customers.ts';
import { expect, openAs, test } from './shopper.ts';

const PRODUCTS = '/yourviews?productIds';
const product = (page: Page) => page.getByText(/^Notebook Norv Zelo/);

const SCREENS: [path: string, route: string, content: (page: Page) => Locator][] = [
  ['/', '/homes/active', (page) => page.getByRole('group', { name: 'Destaques' })],
  ['/categorias', '/menu-categories', (page) => page.getByRole('link', { name: 'Notebooks' })],
  ['/favoritos', PRODUCTS, product],
  ['/sobre', '/brand-content/', (page) => page.getByText('Quem somos')],
  ['/produto/101000/ficha-tecnica', PRODUCTS, (page) => page.getByRole('rowheader')],
  ['/produto/101000/perguntas', '/question/', (page) => page.getByTestId('question')],
  ['/produto/101000/avaliacoes', '/fullreview', (page) => page.getByRole('article')],
  ['/comparar/101000-103000', PRODUCTS, product],
  ['/comparar/101000-103000/atributos', PRODUCTS, product],
];

for (const [path, route, content] of SCREENS) {
  test(`${path} offers a retry after a failed load`, async ({ page, shop }) => {
    await page.addInitScript(() => {
      const entry = { data: { id: '101000', data: '101000', categoriesIds: [] } };
      if (window === window.top) localStorage['@norvZuvido:wishlist'] = JSON.stringify([entry]);
    });
    shop.fault(route, { status: 500 });
    await openAs(page, shop, customers.adult, path);
    const retry = page.getByRole('button', { name: 'Tentar novamente' });
    await expect(retry).toBeVisible();
    await shop.settled();

    shop.fault(route, {});
    await retry.click();
    await expect(content(page).filter({ visible: true }).first()).toBeVisible();
    await expect(retry).toBeHidden();
  });
}

for (const [path, lost, contents] of [
  ['/', ['/productBlocks-'], [(page: Page) => page.getByText('Oferta relâmpago')]],
  [
    '/produto/103000',
    ['/EvaluationList-', '/kitlooks/', '-400-400/'],
    [
      (page: Page) => page.getByText('Resumo das avaliações gerado por IA'),
      (page: Page) => page.getByText('Personalize o seu Kit'),
      (page: Page) => page.locator('img[src*="-400-400/"]'),
    ],
  ],
  ['/produto/105000', ['/yourviews?productIds'], [(page: Page) => page.getByText(/^Modelo:/)]],
  [
    '/pagina/content_page/privacy-policy',
    ['/page-contents/politica'],
    [(page: Page) => page.getByText('1. Quais dados guardamos')],
  ],
  ['/pedidos', ['/admin/orders/'], [(page: Page) => page.getByText(/^Status:/)]],
  [
    '/pedidos/v90000008nrvs-01',
    ['/orders/v90000008nrvs-01'],
    [(page: Page) => page.getByText(/^Visa - /)],
  ],
  ['/menu', ['/norv-club/'], [(page: Page) => page.getByText('Seus pontos: 11898')]],
  [
    '/notificacoes',
    ['/super-app/notifications/'],
    [(page: Page) => page.getByText('Pagamento confirmado!')],
  ],
  [
    '/conta/enderecos',
    ['/dataentities/AD/'],
    [(page: Page) => page.getByText('Rua XV de Novembro, 270')],
  ],
] as const) {
  test(`what ${path} could not load while the network was away loads when it returns`, async ({
    page,
    shop,
    context,
    allowConsole,
  }) => {
    allowConsole(/Could not load|Erro ao buscar pedidos|Error sending log/);
    lost.forEach((route) => shop.fault(route, { loseAnswer: true }));
    await openAs(page, shop, customers.manyOrders, path);
    await expect.poll(() => lost.filter((route) => !shop.requests(route).length)).toEqual([]);
    await shop.settled();
    lost.forEach((route) => shop.fault(route, {}));
    await context.setOffline(true);
    await context.setOffline(false);
    for (const content of contents) await expect(content(page).first()).toBeVisible();
  });
}

test('what failed at the start is requested again, the cart by itself', async ({
  page,
  shop,
  allowConsole,
}) => {
  allowConsole(/Failed to load the coupons/);
  await page.goto('/produto/101000');
  await page.getByRole('button', { name: 'Adicionar ao carrinho' }).first().click();
  await expect(page.getByRole('button', { name: 'Carrinho, 1 item' })).toBeVisible();
  await shop.settled();

  const failing = ['/menu-categories', '/superapp-coupons', 'GET /proxy/api/checkout'];
  failing.forEach((route) => shop.fault(route, { status: 500 }));
  await page.goto('/');
  const categories = page.getByRole('group', { name: 'Categorias' });
  await expect(page.getByRole('group', { name: 'Destaques' })).toBeVisible();
  await shop.settled();
  await expect(categories).toBeHidden();

  failing.forEach((route) => shop.fault(route, {}));
  await expect(page.getByRole('button', { name: 'Carrinho, 1 item' })).toBeVisible();
  const coupons = shop.requests('/superapp-coupons').length;
  await page.getByRole('button', { name: 'Favoritos', exact: true }).click();
  await page.getByRole('button', { name: 'Início' }).click();
  await expect(categories).toBeVisible();
  expect(shop.requests('/superapp-coupons')).toHaveLength(coupons + 1);
  await categories.getByText('Categorias').click();
  await expect(page.getByRole('link', { name: 'Notebooks' })).toBeVisible();
});

test('a home that failed to load under the first screen loads when it is opened', async ({
  page,
  shop,
}) => {
  shop.fault('/homes/active', { status: 500 });
  await page.goto('/categorias');
  await expect(page.getByRole('link', { name: 'Notebooks' })).toBeVisible();
  await expect.poll(() => shop.requests('/homes/active').length).toBeGreaterThan(0);
  await shop.settled();
  shop.fault('/homes/active', {});
  await page.getByRole('button', { name: 'Início' }).click();
  await expect(page.getByRole('group', { name: 'Destaques' })).toBeVisible();
});

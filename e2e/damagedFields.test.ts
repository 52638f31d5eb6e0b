import type { Locator, Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/createSandbox.ts';
import { customers } from '../sandbox/customers/data/customers.ts';
import { expect, openAs, test } from './shopper.ts';

declare const vendorCalls: (name: string) => [error: string, scope: { tags?: object }][];

/** The order form and the payments are taken as they come. */
const CHECKOUT = ['/checkout/', '/transactions/'];

/** For a wider search: SEEDS=20, or FIRST_SEED=4 for others. */
const SEEDS = Number(process.env.SEEDS ?? 3);
const FIRST_SEED = Number(process.env.FIRST_SEED ?? 1);
const seeds = Array.from({ length: SEEDS }, (_, at) => FIRST_SEED + at);

test.use({ actionTimeout: 8000, navigationTimeout: 60_000 });

interface Screen {
  open(page: Page, shop: Sandbox): Promise<unknown>;
  /** Something that only the loaded screen shows. */
  content(page: Page): Locator;
  /** Opens what the screen loads on demand. */
  explore?(page: Page): Promise<unknown>;
}

const hearts = (page: Page) => page.getByRole('button', { name: /^Favoritar | dos favoritos$/ });
const openFilters = (page: Page) => page.getByRole('button', { name: 'Filtro' }).click();

/** Add a row for every screen that shows data of a back end. */
const SCREENS: Record<string, Screen> = {
  home: { open: (page) => page.goto('/'), content: (page) => page.getByLabel('Destaques') },
  category: {
    async open(page, shop) {
      await page.goto('/categorias');
      const category = page.getByRole('link', { name: /^(Notebooks|Monitores|Mouses)$/ });
      await category.first().click();
      await shop.settled();
    },
    content: hearts,
    explore: openFilters,
  },
  'content page': {
    open: (page) => page.goto('/pagina/content_page/guia-do-notebook'),
    // A block without its type is left out, the header too. A page whose id is null can't be told
    // from another page, and counts as a failed load. One without a list of blocks is empty.
    content: (page) =>
      page.getByText(/Qual é o seu|Para estudar e|vem primeiro|Tentar novamente|não tem conteúdo/),
  },
  collection: { open: (page) => page.goto('/colecao/2001'), content: hearts },
  search: {
    async open(page) {
      await page.goto('/pesquisa');
      await page.getByRole('textbox', { name: 'Pesquisar' }).fill('notebook');
      await page.keyboard.press('Enter');
    },
    content: hearts,
    explore: openFilters,
  },
  'order list and details': {
    open: (page, shop) => openAs(page, shop, customers.manyOrders, '/pedidos'),
    content: (page) => page.getByText('Detalhes da Compra'),
    explore: (page) => page.getByText('Detalhes da Compra').first().click(),
  },
  'ticket details and messages': {
    async open(page, shop) {
      await page.addInitScript((token) => {
        if (window === window.top) sessionStorage['@norvZuvido:protocols'] = token;
      }, shop.state.ticketSessions.start(customers.manyOrders.email));
      await openAs(page, shop, customers.manyOrders, '/protocolos/113');
    },
    content: (page) => page.getByText('Conversar com atendente'),
    async explore(page) {
      await page.getByText('Conversar com atendente').click();
      await page.getByPlaceholder('Envie uma mensagem').waitFor();
    },
  },
  wishlist: {
    async open(page, shop) {
      const ids = ['101000', '103000', '301000', '701000', '901000'];
      const entries = ids.map((id) => ({ data: { id, data: id, categoriesIds: [] } }));
      await page.addInitScript((stored) => {
        if (window === window.top) localStorage['@norvZuvido:wishlist'] = stored;
      }, JSON.stringify(entries));
      await openAs(page, shop, customers.adult, '/favoritos');
    },
    content: hearts,
  },
  reviews: {
    open: (page) => page.goto('/produto/103000/avaliacoes'),
    content: (page) => page.getByRole('article'),
    explore: openFilters,
  },
  questions: {
    open: (page) => page.goto('/produto/103000/perguntas'),
    content: (page) => page.getByTestId('question'),
  },
  'smart comparison': {
    open: (page) => page.goto('/comparar/101000-103000-104000'),
    content: (page) => page.getByRole('heading', { name: 'Comparação técnica' }),
  },
  'attribute comparison': {
    open: (page) => page.goto('/comparar/101000-103000-104000/atributos'),
    content: (page) => page.getByText('Valor', { exact: true }),
  },
  inbox: {
    open: (page, shop) => openAs(page, shop, customers.manyOrders, '/notificacoes'),
    content: (page) => page.getByTestId('order-notification'),
    explore: (page) => page.getByRole('button', { name: 'Andamento do pedido' }).first().click(),
  },
  messages: {
    open: (page, shop) => openAs(page, shop, customers.adult, '/mensagens'),
    content: (page) => page.getByRole('button', { name: 'Opções da mensagem' }),
  },
  tickets: {
    async open(page, shop) {
      await page.addInitScript((token) => {
        if (window === window.top) sessionStorage['@norvZuvido:protocols'] = token;
      }, shop.state.ticketSessions.start(customers.manyOrders.email));
      await openAs(page, shop, customers.manyOrders, '/protocolos');
    },
    content: (page) => page.getByRole('article'),
    explore: (page) => page.getByRole('button', { name: 'Abrir novo protocolo' }).click(),
  },
  'club rewards and history': {
    open: (page, shop) => openAs(page, shop, customers.adult, '/norvclub'),
    content: (page) => page.getByText('Cupom de:'),
    explore: (page) => page.getByRole('button', { name: 'Histórico de pontos' }).click(),
  },
  'product page': {
    open: (page) => page.goto('/produto/103000'),
    content: (page) => page.getByRole('heading', { name: /Alísio/ }),
  },
  'technical sheet': {
    open: (page) => page.goto('/produto/103000/ficha-tecnica'),
    content: (page) => page.getByText(/Memória/),
  },
  'product description': {
    open: (page) => page.goto('/produto/103000/descricao'),
    content: (page) => page.locator('iframe'),
  },
  menu: {
    open: (page, shop) => openAs(page, shop, customers.manyOrders, '/menu'),
    content: (page) => page.getByText('Meus pedidos'),
  },
  account: {
    open: (page, shop) => openAs(page, shop, customers.manyOrders, '/conta'),
    content: (page) => page.getByText('Dados pessoais'),
  },
  addresses: {
    open: (page, shop) => openAs(page, shop, customers.manyOrders, '/conta/enderecos'),
    content: (page) => page.getByText(/Rua XV/),
  },
  form: {
    open: (page, shop) => openAs(page, shop, customers.adult, '/formulario/clube-beta'),
    content: (page) => page.getByText('Teste antes de todo mundo'),
  },
  'customer service': {
    open: (page, shop) => openAs(page, shop, customers.manyOrders, '/atendimento'),
    content: (page) => page.getByText('Efetuei uma compra'),
  },
  'trade-in': {
    open: (page) => page.goto('/troca-inteligente'),
    content: (page) => page.getByText('Iniciar Troca Inteligente'),
    explore: (page) => page.getByText('Iniciar Troca Inteligente').click(),
  },
};

/** Errors that a boundary caught, including the boundaries that show nothing. */
const caughtErrors = (page: Page) =>
  page.evaluate(() =>
    vendorCalls('crashReporter.captureException').filter(([, scope]) =>
      JSON.stringify(scope).includes('componentStack'),
    ),
  );

for (const [by, title] of [
  ['null', 'are null'],
  ['otherType', 'have another type'],
] as const) {
  for (const [name, { open, content, explore }] of Object.entries(SCREENS)) {
    test(`${name} renders without errors when 4 % of the fields ${title}`, async ({
      page,
      shop,
    }) => {
      test.setTimeout(30_000 * SEEDS);
      let wholeVisits = 0;
      for (const seed of seeds) {
        await test.step(`seed ${seed}`, async () => {
          shop.fault('/', { damage: { by, share: 0.04, seed } });
          for (const route of CHECKOUT) shop.fault(route, {});
          try {
            await open(page, shop);
            // The home behind the screen may have failed and offer its own retry.
            await content(page).filter({ visible: true }).first().waitFor();
            await scrollDown(page, shop);
            await explore?.(page);
            wholeVisits += 1;
          } catch {
            // A damaged vital field, such as the home's id, rightly leaves a placeholder.
          }
          await shop.settled();
          expect(await caughtErrors(page)).toEqual([]);
        });
      }
      expect(wholeVisits, 'visits that showed content').toBeGreaterThan(SEEDS / 2);
    });
  }
}

for (const path of ['/carrinho', '/finalizar', '/finalizar/pagamento']) {
  test(`${path} is no blank page when 4 % of the order form’s fields have another type`, async ({
    page,
    shop,
    allowConsole,
  }) => {
    allowConsole(/./);
    test.setTimeout(30_000 * SEEDS);
    const cart = shop.state.carts.create();
    for (const sku of ['7010001', '1010001']) {
      cart.lines.push({ uniqueId: sku, sku, seller: '1', quantity: 1, attachments: [] });
    }
    await page.addInitScript((shoppingCartId) => {
      if (window !== window.top) return;
      localStorage['@norvZuvido:shoppingCartId'] = JSON.stringify({ shoppingCartId });
    }, cart.id);
    for (const seed of seeds) {
      await test.step(`seed ${seed}`, async () => {
        shop.fault('/', { damage: { by: 'otherType', share: 0.04, seed } });
        await openAs(page, shop, customers.adult, path);
        await shop.settled();
        await expect(page.getByRole('button').first()).toBeVisible();
      });
    }
  });
}

/** Blocks and cards render only when they come near the viewport. */
async function scrollDown(page: Page, shop: Sandbox) {
  await page.mouse.move(180, 400);
  for (const distance of [1200, 1200, 1200, 1200, 1200, -6000]) {
    await page.mouse.wheel(0, distance);
    await shop.settled(100);
  }
}

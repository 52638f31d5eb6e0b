/*
 * Covers the screens that are built from served content: the home, content pages, coupons,
 * families, forms and videos. Most tests first decide what the server will answer, through
 * openHomeWith, page.route or a fault, and then open the screen. That order matters because the
 * page asks for its content while it loads. The results are read from the screen, from
 * shop.requests and from the sandbox's state, such as its carts and form answers. A fault with
 * status 200 and a body serves custom content rather than an error.
 */
import type { Page } from '@playwright/test';
import { GAMER_PAGE } from '../sandbox/catalogue/data/menu.ts';
import { families } from '../sandbox/content/data/families.ts';
import { createHome } from '../sandbox/content/data/home.ts';
import { createPages } from '../sandbox/content/data/pages.ts';
import type { Sandbox } from '../sandbox/createSandbox.ts';
import { customers } from '../sandbox/customers/data/customers.ts';
import { expectAccessible, expectAnnounced } from './accessibility.ts';
import { expect, logIn, openAs, test } from './shopper.ts';
import { pressBack } from './steps/controls.ts';

/**
 * Used alone it matches a request for any content page; with an id appended it is meant for one
 * page.
 */
const PAGES = 'GET /admin/super-app/page-contents/';

/**
 * Each text is matched exactly and must occur once on the page. "forte" is the bold word in the
 * block that the test adds itself.
 */
const TEXTS_ON_THE_BACKGROUND = [
  'forte',
  'Alumínio reciclado',
  'Montado e testado',
  'Uma loja que conversa',
  'Oferta relâmpago',
  'Mais vendidos',
];

/**
 * A string matches part of the name, whatever its case, so the tests use an anchored expression
 * where the start of the name matters.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Opens a home that has only the sandbox's blocks of these types. */
async function openHomeWith(page: Page, shop: Sandbox, ...types: string[]) {
  // The blocks keep the order they have in the home, whatever the order of the types. The {origin}
  // placeholder is replaced in the JSON text, which reaches it at any depth.
  const home = createHome(shop.state.catalogue.products);
  const components = home.components.filter(({ type }) => types.includes(type));
  const body = JSON.stringify({ ...home, components }).replaceAll('{origin}', shop.origin);
  // The browser answers this request itself, and goes on doing so: a later page.goto('/') gets the
  // same reduced home.
  await page.route('**/homes/active', (route) => route.fulfill({ json: JSON.parse(body) }));
  await page.goto('/');
}

test('a policy page fails, is retried by hand, and runs nothing of its hostile HTML', async ({
  page,
  shop,
}) => {
  // Without a number of times the failure stays until the next fault replaces it, so the retry by
  // hand can't succeed too early.
  shop.fault(PAGES, { status: 500 });
  await page.goto('/pagina/content_page/privacy-policy');
  await expect(page.getByText('Não foi possível carregar esta página')).toBeVisible();
  await shop.settled();
  // The exact list shows that the page did not retry by itself, and that the id in the address
  // gained a prefix.
  expect(shop.requests(PAGES).map(({ route }) => route)).toEqual([
    `${PAGES}politica-privacy-policy`,
  ]);

  // Each payload sets the title to 1, so one check finds any that ran. Taking out the inner script
  // pair joins "<scr" and "ipt>" into a new script tag, which catches a filter that makes a single
  // pass.
  const html =
    '<p onclick="document.title=1">Texto</p><scr<script></script>ipt>document.title=1</script>' +
    '<img src="x" onerror="document.title=1"><iframe src="javascript:parent.document.title=1"></iframe>' +
    '<p><a href="javascript:document.title=1">Atalho</a></p>';
  // The same HTML goes through two kinds of block, since each could render it in its own way. The
  // unknown type must be left out without breaking the rest.
  const components = [
    { type: 'html_text', title: 'Privacidade', html },
    { type: 'unknown_type', title: 'Desconhecido' },
    { type: 'content_box', title: 'Caixa', description: html },
  ];
  shop.fault(PAGES, { status: 200, body: { id: 'politica-privacy-policy', components } });
  await button(page, 'Tentar novamente').click();
  const targets = page.getByText(/^(Texto|Atalho)$/);
  // Two texts in each of two blocks.
  await expect(targets).toHaveCount(4);
  // Clicking gives the onclick handler and the javascript: link their chance to run before the
  // title is checked.
  for (const target of await targets.all()) await target.click();
  await expect(
    page.getByRole('main').locator('iframe, script, a, [onclick], [onerror]'),
  ).toHaveCount(0);
  await expect(page.getByText('Desconhecido')).toHaveCount(0);
  await expect(page).not.toHaveTitle('1');
  await expectAccessible(page);
});

test('a landing page sorts and filters its collection and switches to a sibling; a banner scrolls to its anchor', async ({
  page,
  shop,
}) => {
  // The chips need the drawer's categories before the page arrives.
  const firstPage = shop.hold(PAGES);
  // Registered before the visit, so the categories can't arrive unnoticed. Waiting for finished()
  // below covers the body as well as the headers.
  const categories = page.waitForResponse(
    (response) => response.ok() && /menu-categories/.test(response.url()),
  );
  await page.goto('/pagina/content_page/volta-as-aulas');
  await (await categories).finished();
  firstPage.release();
  await expect(page.getByText('12 resultados')).toBeVisible();
  await expectAccessible(page);

  await button(page, 'Filtro').click();
  await page.getByText('Menor Preço').click();
  await button(page, 'Aplicar filtros').click();
  // Accepts any count but 12, so it waits for the old list to go. The space in the lookahead still
  // lets 120 through.
  await expect(page.getByText(/^(?!12 )\d+ resultados$/)).toBeVisible();
  // The sorted search starts again from the first item and stays within the collection.
  expect(shop.requests('products/search').at(-1)!.route).toContain(
    '?_from=0&_to=49&fq=productClusterIds:2006&O=OrderByPriceASC',
  );

  await button(page, 'Filtro').click();
  await page.getByText('Memória RAM').click();
  await page.getByText('24 GB DDR5', { exact: true }).last().click();
  await button(page, 'Aplicar filtros').click();
  await expect(page.getByText('6 resultados')).toBeVisible();

  await button(page, 'PCs com Copilot+').click();
  await expect(heading(page, 'IA no PC')).toBeVisible();
  // The page just chosen moves to the front of the chips.
  await expect(page.getByLabel('Outras páginas').getByRole('button').first()).toHaveText(
    'PCs com Copilot+',
  );
  await expect(page).toHaveURL(/pcs-com-copilot$/);

  await page.goto('/pagina/content_page/guia-do-notebook');
  await button(page, 'Ver mais nesta página').click();
  // Measured from the top of the viewport and polled until the scroll has brought the heading near
  // it.
  const top = async () => (await heading(page, 'Para jogar').boundingBox())?.y;
  await expect.poll(top).toBeLessThan(120);
  await expect(heading(page, 'Para estudar e escrever')).not.toBeInViewport();
});

test('coupons are copied and listed, a family leads down its tree and back, and the brand page opens', async ({
  page,
  shop,
  context,
}) => {
  // The page needs permission to write the clipboard, and the test to read it back.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openHomeWith(page, shop, 'coupons', 'exclusive_coupons', 'family_carousel', 'social_proof');
  await button(page, 'Copiar o cupom MOUSE10').click();
  await expectAnnounced(page, 'Cupom copiado com sucesso!');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('MOUSE10');
  // Copying must not also follow the coupon to its collection; pressing the coupon itself does
  // that further down.
  await expect(page).toHaveURL('/');
  await expectAccessible(page);

  // The anchor leaves out buttons such as "Copiar o cupom MOUSE10", which have the word in the
  // middle.
  await expect(button(page, /^Cupom /)).toHaveCount(4);
  await page.getByRole('link', { name: 'Ver todos: Só no aplicativo' }).click();
  await expectAccessible(page);
  await button(page, 'Cupom SENTA10').click();
  await expect(page).toHaveURL('/colecao/2015');

  await page.goto('/');
  // The second tap of a double tap must not open the page again.
  await button(page, 'Zelo').evaluate((card: HTMLElement) => (card.click(), card.click()));
  await expectAccessible(page);
  await button(page, /^Zelo 14/).click();
  // The address changes before the page below, and its back button, are hidden.
  await expect(button(page, 'Compartilhar')).toBeVisible();
  await expect(page).toHaveURL('/produto/102000');
  // Two steps back lead from the product to the family and from there to the home. A family opened
  // twice by the double tap would need a third.
  await pressBack(page);
  await expect(button(page, /^Zelo 14/)).toBeVisible();
  await pressBack(page);
  await expect(heading(page, 'Encontre o seu notebook')).toBeVisible();

  await page.goto('/sobre');
  await expect(page.getByText('1. Quem somos')).toBeVisible();
  await expectAccessible(page);
});

test('under a dark home, the texts of a dark page and of a light page are readable', async ({
  page,
  shop,
}) => {
  const { components } = createHome(shop.state.catalogue.products);
  const types = [
    'content',
    'double_text_box',
    'text_box_centralized',
    'timed_showcase',
    'showcase',
  ];
  // The first block of each type is enough. They all get the same product id, whatever products
  // they listed before.
  const blocks = [
    { type: 'content_box', title: 'Caixa', description: '<p>Texto <b>forte</b></p>' },
    ...types.map((wanted) => components.find(({ type }) => type === wanted)),
  ].map((block) => ({ ...block, productsId: ['101000'] }));
  // The home is dark for both pages, so the light page shows whether its own background decides
  // the colour of the text.
  shop.fault('homes/active', { status: 200, body: { id: 'x', theme: 'dark', components: [] } });
  // White is expected on the dark page. On the light one the red part must be below 110: 109
  // matches "10\d", while 110 matches neither form.
  for (const [id, color] of [
    [GAMER_PAGE, /^rgb\(255, 255, 255\)$/],
    ['clara', /^rgb\((\d\d?|10\d), /],
  ] as const) {
    shop.fault(PAGES + id, { status: 200, body: { id, components: blocks } });
    await page.goto(`/pagina/content_page/${id}`);
    for (const text of TEXTS_ON_THE_BACKGROUND) {
      const shown = page.getByText(text, { exact: true });
      await expect(shown).toHaveCSS('color', color);
      await shown.evaluate((element) => element.scrollIntoView());
    }
  }
});

test('a guest can leave the login of a form, or log in and send the answers', async ({
  page,
  shop,
  allowConsole,
}) => {
  // The failure forced further down makes the page log this message, so the test declares it as
  // expected.
  allowConsole(/^Failed to send the form/);
  await page.goto('/formulario/clube-beta');
  await expect(heading(page, 'Identificação')).toBeVisible();
  // Back from the login goes to the home, not to the form, which would ask for the login again. No
  // form request has been made for the guest.
  await pressBack(page);
  await expect(page).toHaveURL('/');
  expect(shop.requests('/forms/')).toEqual([]);

  await page.goto('/formulario/clube-beta');
  await logIn(page, customers.adult);
  const send = button(page, 'Enviar formulário');
  await expect(send).toBeDisabled();
  const form = page.getByRole('main', { name: 'Formulário' });
  // The digit must be dropped while typing, since "Ana" is what arrives at the end.
  await form.getByLabel('Nome completo').fill('An4a');
  // An address without @ is enough to enable the button but is refused on sending.
  await form.getByLabel('E-mail').fill('ana');
  await form.getByLabel('Celular').fill('11987654321');
  await send.click();
  await expect(page.getByText('E-mail inválido')).toBeVisible();
  await expectAccessible(page);

  await form.getByLabel('E-mail').fill('ana@example.com');
  // Fails one request only. If the double tap sent two, the second would be stored, and the retry
  // would add another to the single answer expected below.
  shop.fault('/answers', { status: 500, times: 1 });
  await send.dblclick();
  await button(page, 'Tentar novamente').click();
  await expectAnnounced(page, 'Resposta Enviada');
  // The reason was left blank and is sent as an empty text. The phone number goes out with its
  // formatting.
  const answers = {
    name: 'Ana',
    email: 'ana@example.com',
    phone_number: '(11) 98765-4321',
    reason: '',
  };
  expect(shop.state.formAnswers).toEqual([{ formId: 'clube-beta', answers }]);
});

test('products are added from videos once per tap, and never by a foreign frame', async ({
  page,
  shop,
}) => {
  await openHomeWith(page, shop, 'video_carousel');
  const carousel = page.frameLocator('iframe[title="Veja de perto"]');
  await carousel.getByRole('button', { name: 'Adicionar: Alísio na mochila' }).click();
  await expectAnnounced(page, 'Produto adicionado ao carrinho com sucesso!');

  await carousel.getByRole('button', { name: 'Assistir: Raio em ação' }).click();
  const player = page.frameLocator('iframe[title="Reprodutor de vídeo"]');
  await expect(player.getByRole('heading')).toHaveText('Raio em ação');
  await expectAccessible(page);

  // The player's own frame, after it has moved to another origin.
  const messages = [
    { from: 'STREAMSHOP', action: 'addToCart', data: { productId: '101000' } },
    { from: 'STREAMSHOP', action: 'checkout' },
  ];
  // The target '*' delivers the messages whatever the parent's origin is. "Enviado" stands after
  // the script, so once it is visible both messages have been posted.
  await page.route('https://foreign.example/', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `<script>${JSON.stringify(messages)}.forEach((m) => parent.postMessage(m, '*'))</script>Enviado`,
    }),
  );
  // The locator goes by the title of the iframe, so it still finds the frame after this move. The
  // void keeps the assigned address from being returned.
  await player.locator('body').evaluate(() => void (location.href = 'https://foreign.example/'));
  await expect(player.getByText('Enviado')).toBeVisible();
  await button(page, 'Fechar').click();

  // The first add has to be more than a second old.
  await page.clock.setSystemTime(Date.now() + 2000);
  await carousel.getByRole('button', { name: 'Assistir: Raio em ação' }).click();
  await player.getByRole('button', { name: 'Adicionar ao carrinho' }).click();
  // Waits until the add has begun, so that the checkout pressed next can't overtake it.
  await expect.poll(() => shop.requests('productIds=104000')).not.toEqual([]);
  await player.getByRole('button', { name: 'Finalizar compra' }).click();
  await expect(page).toHaveURL('/carrinho');
  // The cart's id is the run of 32 hexadecimal digits in the latest items request.
  const [cartId] = /[0-9a-f]{32}/.exec(shop.requests('/items').at(-1)!.route)!;
  const { carts, catalogue } = shop.state;
  // A function, so that each poll reads the cart again. It turns each sku into its product id.
  const lines = () =>
    carts
      .find(cartId)!
      .lines.map(({ sku, quantity }) => [catalogue.bySku(sku)?.productId, quantity]);
  // Quantity 1 shows that a tap adds once. The lines may be in any order, with others beside them.
  await expect.poll(lines).toEqual(
    expect.arrayContaining([
      ['103000', 1],
      ['104000', 1],
    ]),
  );
  // 101000 was asked for by the foreign frame alone, so a lookup of it would mean that its message
  // was obeyed.
  expect(shop.requests('productIds=101000')).toEqual([]);
});

test('every link of the home, the pages and the families opens a screen, and the back arrow returns', async ({
  page,
  shop,
}) => {
  // Triples the time limit, because the test opens a screen for every distinct link.
  test.slow();
  const { products } = shop.state.catalogue;
  const links = new Map<string, object>();
  // Uses stringify as a walk: the function is called for each property at any depth, and the text
  // it builds is thrown away. It has to return the value, or the walk would not go deeper.
  JSON.stringify([createHome(products), createPages(products), families], (name, link) => {
    // Anchors scroll within their page instead of opening a screen, so they are left out, as are
    // links without a value.
    if (name === 'redirect' && link?.value && link.type !== 'anchor') {
      // The type and the target form the key, so a link found in several places is visited once.
      // The key also serves as the card's title.
      links.set(`${link.type} ${link.value.id ?? link.value}`, link);
    }
    return link;
  });
  // One small card for each distinct link saves scrolling through the home.
  const cards = [...links].map(([title, redirect]) => ({ title, redirect }));
  const components = [{ type: 'products_trail', products: cards }];
  shop.fault('homes/active', { status: 200, body: { id: 'links', components } });
  await openAs(page, shop, customers.adult);

  for (const name of links.keys()) {
    await test.step(name, async () => {
      // Sends the click straight to the card, without scrolling to it or waiting for it to be
      // uncovered.
      await page.getByRole('button', { name, exact: true }).dispatchEvent('click');
      await expect(page).not.toHaveURL('/');
      const back = button(page, 'Voltar').last();
      await expect(back).toBeVisible();
      // An error may appear only when the requests have ended, so a count of zero taken earlier
      // would prove nothing.
      await shop.settled();
      const failure = /Não foi possível|algo deu errado|Nenhum produto|indisponível no momento/;
      await expect(page.getByText(failure)).toHaveCount(0);
      // Each round has to end on the home, where the next card is.
      await back.click();
      await expect(page).toHaveURL('/');
    });
  }
});

test("a minor's add from a video shows the notice over the player and adds nothing", async ({
  page,
  shop,
}) => {
  await openHomeWith(page, shop, 'video_carousel');
  // Loads the home again with a login; the reduced home set up above still applies.
  await openAs(page, shop, customers.minor);
  const notice = button(page, 'Entendido');
  await shop.settled();
  await page.frameLocator('iframe').getByRole('button', { name: 'Assistir: Raio em ação' }).click();
  const player = page.frameLocator('iframe[title="Reprodutor de vídeo"]');
  await player.getByRole('button', { name: 'Adicionar ao carrinho' }).click();
  await expect(notice).toBeVisible();
  // The first step back closes the notice and leaves the player open, and the next one closes the
  // player. Neither leaves the home.
  await page.goBack();
  await expect(notice).toBeHidden();
  await expect(player.getByRole('heading')).toBeVisible();
  expect(shop.requests('productIds=104000')).toEqual([]);
  await page.goBack();
  await expect(player.getByRole('heading')).toBeHidden();
  await expect(page).toHaveURL('/');
});

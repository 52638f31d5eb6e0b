/*
 * Checks what surrounds the single screens: a guest's first start, the notice about a newer
 * version, links and addresses, console output, and recovery from a lost connection or a failed
 * code file. The tests act on the page and then compare the URL and visible text, often together
 * with the requests that `shop` recorded. A `fault` or `hold` is set before the `goto` whose
 * requests it has to catch. The `shop` fixture resets the sandbox for each test, so none depends
 * on another.
 */
import { customers } from '../sandbox/customers/data/customers.ts';
import { expect, logIn, openAs, test } from './shopper.ts';
import { pressBack } from './steps/controls.ts';

/**
 * Exists in the page, not in the test process. The declaration only lets the callback given to
 * `evaluate` compile.
 */
declare const vendorCalls: (name: string) => unknown[];

const TABS = ['Início', 'Favoritos', 'Atendimento', 'Notificações', 'Mais'];

test('a guest opens the shop for the first time', async ({ page, shop }) => {
  // While the sign-in is held the app has no token, so the version request goes out with the
  // literal text `Bearer null`. After `release`, the second attempt carries a real token.
  const signIn = shop.hold('POST /user-pool');
  await page.goto('/');
  for (const name of TABS)
    await expect(page.getByRole('button', { name, exact: true })).toBeVisible();
  await expect(page.getByTestId(/^tab-badge-/)).toHaveCount(0);
  await expect(page.getByText('Identificação')).toHaveCount(0);

  // Requests don't wait for the app's sign-in: the first is refused and retried once.
  const versions = () =>
    shop.requests('GET /admin/super-app/app-version').map(({ headers }) => headers.authorization);
  await expect.poll(versions).toEqual(['Bearer null']);
  signIn.release();
  await expect.poll(versions).toEqual(['Bearer null', expect.stringMatching(/^Bearer ey/)]);
  // An address built from a missing value would contain the text `undefined`.
  expect(shop.requests('undefined')).toEqual([]);
});

test.describe('the version in the store', () => {
  const notice = 'Nova versão do App disponível';

  test('is newer: the notice can’t be dismissed', async ({ page, shop }) => {
    shop.fault('GET /admin/super-app/app-version', {
      status: 200,
      body: { versions: { android: '2.31.0' } },
    });
    await page.goto('/');
    await expect(page.getByText(notice)).toBeVisible();
    await page.keyboard.press('Escape');
    await page.mouse.click(5, 5);
    await expect(page.getByText(notice)).toBeVisible();
  });

  // As text, `2.9.99` sorts after `2.30.0`; by its numbers it is older, since 9 is less than 30. A
  // plain string comparison would therefore show the notice.
  for (const [title, answer] of Object.entries({
    'is this one': { status: 200, body: { versions: { android: '2.30.0' } } },
    'is older': { status: 200, body: { versions: { android: '2.9.99' } } },
    "can't be asked": { status: 500 },
  })) {
    test(`${title}: no notice`, async ({ page, shop }) => {
      shop.fault('GET /admin/super-app/app-version', answer);
      await page.goto('/');
      // A missing notice means nothing until the version was asked for and the traffic has
      // settled.
      await expect.poll(() => shop.requests('app-version').length).toBeGreaterThan(0);
      await shop.settled();
      await expect(page.getByText(notice)).toHaveCount(0);
    });
  }
});

test.describe('links', () => {
  // The `$` also demands that no parameter of the link, such as `utm_source`, stays in the
  // address.
  const productPage = (id: string) => new RegExp(`/produto/${id}$`);

  test('a shared product opens in the home tab', async ({ page }) => {
    await page.goto('/admin/super-app/share/product/1');
    await expect(page).toHaveURL(productPage('1'));
    await pressBack(page);
    await expect(page).toHaveURL(/\/$/);
  });

  test('a campaign link with extra parameters opens its product', async ({ page }) => {
    await page.goto('/?productId=2&utm_source=a');
    await expect(page).toHaveURL(productPage('2'));
  });

  // `%2F` decodes to a slash and `%3F` to a question mark, so a decoded id could change the path
  // or query of a request built from it. `%E0%A4%A` ends in an incomplete escape, on which
  // `decodeURIComponent` throws.
  for (const path of [
    '/nada/por/aqui',
    '/produto/..%2F..%2Forders',
    '/produto/%E0%A4%A',
    '/super-app/share/product/1%3Ffq=x',
    '/super-app/share/cart/..%2F..%2Fpub',
    '/notifications',
  ]) {
    test(`${path} opens the home and requests no other origin`, async ({ page, shop }) => {
      await page.goto(path);
      await expect(page.getByRole('button', { name: 'Início', exact: true })).toBeVisible();
      // Matches a scheme, a host and one slash, so no path or query may remain.
      await expect(page).toHaveURL(/^[^/]*\/\/[^/]+\/$/);
      const odd = shop.requests().filter(({ route }) => /\.\.|%2F\.\.|fq=x/.test(route));
      // Loading the page itself requests the odd path, so that request is exempt.
      expect(odd.filter(({ route }) => !route.startsWith(`GET ${path}`))).toEqual([]);
    });
  }

  test('a reload returns to the screen, and the back button goes back', async ({ page }) => {
    await page.goto('/');
    await page.getByRole('button', { name: 'Favoritos', exact: true }).click();
    await expect(page).toHaveURL(/\/favoritos$/);
    await page.reload();
    await expect(page).toHaveURL(/\/favoritos$/);
    await page.getByRole('button', { name: 'Mais', exact: true }).click();
    await expect(page).toHaveURL(/\/menu$/);
    await page.goBack();
    await expect(page).toHaveURL(/\/favoritos$/);
  });

  test('the back arrow of a page that was opened by its address leads home', async ({
    page,
    shop,
  }) => {
    // The history holds no earlier page of the app, so the arrow can't simply go back one entry.
    await openAs(page, shop, customers.adult, '/pedidos');
    await pressBack(page);
    await expect(page).toHaveURL(/\/$/);
  });
});

test('every tab and address opens without console output', async ({ page, shop }) => {
  test.slow();
  await page.goto('/');
  // Two rounds from the last tab to the first: one opens each tab, the other returns to it. The
  // console is checked by the `allowConsole` fixture, which runs for every test by itself.
  for (const name of [...TABS, ...TABS].reverse()) {
    await page.getByRole('button', { name, exact: true }).click();
  }
  const paths = `produto/101000 categorias colecao/2001 busca sobre ajuda ajuda/temas protocolos
    protocolos/novo favoritos atendimento notificacoes menu carrinho carrinho/produto/701000 conta
    conta/enderecos pedidos pesquisa mensagens norvclub formulario/1 finalizar
    finalizar/pagamento entrar entrar/cadastro entrar/senha troca-inteligente`;
  for (const path of paths.split(/\s+/)) {
    await page.goto(`/${path}`);
    await expect(page.locator('#root')).not.toBeEmpty();
    await shop.settled();
    await expect(page.getByText('Ops, algo deu errado')).toHaveCount(0);
  }
});

test('the state survives a lost connection', async ({ page, shop, context, allowConsole }) => {
  await page.goto('/entrar');
  await logIn(page, customers.adult);
  await expect(page).toHaveURL(/\/$/);
  await page.goto('/produto/701000');
  await page
    .getByRole('button', { name: /^Favoritar/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'Adicionar ao carrinho' }).first().click();
  const cart = page.getByRole('button', { name: 'Carrinho, 1 item' });
  await expect(cart).toBeVisible();

  // The related products may still be loading.
  allowConsole(/^SmartRecommender: /);
  await shop.settled();
  await context.setOffline(true);
  await expect(page.getByText('Sem conexão!')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Tentar novamente' })).toBeVisible();
  await expect(cart).toHaveCount(0);

  await context.setOffline(false);
  await expect(cart).toBeVisible();
  // A count of 1 shows that the return of the connection did not initialise the marketing
  // automation again.
  expect(await page.evaluate(() => vendorCalls('marketingAutomation.init').length)).toBe(1);
  await cart.click();
  await expect(page.getByText(customers.adult.addresses[0]!.street).first()).toBeVisible();
  await page.getByRole('button', { name: 'Favoritos', exact: true }).click();
  await expect(page.getByRole('button', { name: /^Remover .* dos favoritos$/ })).toHaveCount(1);
});

test('a tab opens although prefetching its code failed', async ({ page }) => {
  // Only the first load of this file is aborted, so the one caused by the click can succeed.
  await page.route('**/WishListPage-*.js', (route) => route.abort(), { times: 1 });
  // Waiting starts before `goto`, as the failure could otherwise pass unnoticed.
  const lost = page.waitForEvent('requestfailed', (ask) => ask.url().includes('WishListPage'));
  await page.goto('/');
  await lost;
  await page.getByRole('button', { name: 'Favoritos', exact: true }).click();
  await expect(page.getByText('Sua lista de favoritos está vazia')).toBeVisible();
});

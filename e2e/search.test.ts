/*
 * Drives the product search in a browser against the sandbox shop: results, the filter and sort
 * sheet, the ways back from a product, the Pix price and the search history. `beforeEach` leaves
 * the search field open and focused; tests that need another start navigate again. The page is
 * operated like a shopper would, while `shop` changes the catalogue, holds answers and counts
 * requests. `narrow` reads the number that a facet promises, and the filter tests compare the
 * results with it.
 */
import type { Page } from '@playwright/test';
import { customers } from '../sandbox/customers/data/customers.ts';
import { offerOf } from '../sandbox/catalogue/data/product.ts';
import { expect, test } from './shopper.ts';
import { pressBack } from './steps/controls.ts';

const field = (page: Page) => page.getByRole('textbox', { name: 'Pesquisar' });
const count = (page: Page) => page.getByText('com base na sua pesquisa');
const cards = (page: Page) => page.getByRole('button', { name: /^Comprar / });
/** The product names on the mounted cards, in order. */
const names = (page: Page) =>
  cards(page).evaluateAll((all) => all.map((card) => card.getAttribute('aria-label')!));
/**
 * Unlike the shared `press`, which takes the first match, this one fails when two buttons have the
 * name, since Playwright refuses to click an ambiguous locator.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function search(page: Page, text: string) {
  await field(page).fill(text);
  await field(page).press('Enter');
}

/** Selects the first value of a facet and returns the product count that it shows. */
async function narrow(page: Page, facet: string) {
  await press(page, 'Filtro');
  await page.getByRole('tab', { name: facet }).click();
  const value = page.getByRole('checkbox').first();
  // The count is the number in parentheses at the end of the label, so a label ending in `(12)`
  // gives 12. Without one, `exec` returns null and the test stops here.
  const promised = Number(/\((\d+)\)$/.exec(await value.innerText())![1]);
  await value.click();
  await press(page, 'Aplicar filtros');
  // The sheet traps the focus until it has closed.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  return promised;
}

async function openSearch(page: Page) {
  await page.goto('/');
  await press(page, 'Pesquisar');
  await expect(field(page)).toBeFocused();
}

test.beforeEach(({ page }) => openSearch(page));

test('a second search during the first shows the second’s results, unfiltered', async ({
  page,
  shop,
}) => {
  await search(page, 'mouse');
  const promised = await narrow(page, 'Cor');
  await expect(count(page)).toHaveText(`${promised} resultados com base na sua pesquisa`);

  // Holding this answer fixes the order: the results of the second search are shown first, and the
  // older answer comes in only after `release`.
  const first = shop.hold('query=monitor');
  await search(page, 'monitor');
  await first.arrived;
  await search(page, 'teclado');
  await expect(cards(page).first()).toHaveAccessibleName(/Teclado/);
  // Read while the older answer is still held, so the comparison after `settled` notices if the
  // late answer replaces the count.
  const answered = await count(page).innerText();
  first.release();
  await shop.settled();

  await expect(page.getByText('Pesquisa: teclado')).toBeVisible();
  await expect(count(page)).toHaveText(answered);
  for (const name of await names(page)) expect(name).toContain('Teclado');
  const [last] = shop.requests('product_search').slice(-1);
  // `page` and `count` directly follow the query and end the address, so a parameter left over
  // from the colour filter would not match.
  expect(last!.route).toMatch(/product_search\?query=teclado&page=\d&count=10$/);
  await press(page, 'Filtro');
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0);
});

test('a filter leaves as many products as its count says, also after sorting', async ({ page }) => {
  await search(page, 'notebook');
  const promised = await narrow(page, 'Cor');
  await expect(count(page)).toContainText(`${promised} resultado`);
  await press(page, 'Ordenar');
  await page.getByRole('checkbox', { name: 'Menor Preço' }).click();
  await press(page, 'Aplicar filtros');
  await expect(page.getByRole('button', { name: 'Ordenar' })).toContainText('Menor Preço');

  // `names` sees only the mounted cards, so the names are gathered while scrolling. The set counts
  // a card once even if several rounds see it, which requires distinct product names.
  const seen = new Set<string>();
  // Each round scrolls 600 pixels further and fails after 50 ms unless the closing text is in
  // view; `toPass` then starts the next one.
  await expect(async () => {
    for (const name of await names(page)) seen.add(name);
    await page.mouse.move(180, 400);
    await page.mouse.wheel(0, 600);
    await expect(page.getByText('Você já viu todos os')).toBeInViewport({ timeout: 50 });
  }).toPass({ intervals: [50] });
  expect(seen.size).toBe(promised);
});

test('a double tap opens a product from the search tab, and another one leads back to the results', async ({
  page,
}) => {
  await page.goto('/pesquisa');
  await search(page, 'cadeira');
  await page.getByRole('link').filter({ hasText: 'Cadeira' }).first().dblclick();
  await expect(page.getByText('Detalhes do produto')).toBeVisible();
  // If both clicks went back one step each, the results would be left as well and their count
  // would not be visible.
  await page.getByRole('button', { name: 'Voltar', exact: true }).dblclick();
  await expect(count(page)).toBeVisible();
});

test('back from a result leads to the results, and then to the product seen before the search', async ({
  page,
}) => {
  const goBack = { arrow: () => pressBack(page), browser: () => page.goBack() };
  for (const back of Object.values(goBack)) {
    await page.goto('/produto/101000');
    await press(page, 'Pesquisar');
    await search(page, 'cadeira');
    // A history entry left over from either visit would keep the last `back` from reaching the
    // product.
    for (const place of [0, 1]) {
      await page.getByRole('link').filter({ hasText: 'Cadeira' }).nth(place).click();
      await expect(page).toHaveURL(/produto/);
      await back();
      await expect(count(page)).toBeVisible();
    }
    await back();
    await expect(page).toHaveURL('/produto/101000');
  }
});

test('the Pix price uses the configured discount everywhere', async ({ page, shop }) => {
  const mouse = shop.state.catalogue.byIds(['701000'])[0]!;
  // 20 % off 189 is 37.80, which leaves the 151.20 expected below. Checking the base price first
  // shows at once when the sandbox data have changed.
  expect(offerOf(mouse).Price).toBe(189);
  mouse.productClusters[2001] = 'Mais vendidos';
  shop.state.catalogue.products = [mouse];
  shop.fault('cart-configuration', { status: 200, body: [{ discount_pix: 20 }] });
  const token = shop.state.sessions.start(customers.adult.email);
  // Init scripts run on the next page load, so the page that `beforeEach` opened has no session
  // yet. That is why `openSearch` is called again.
  await page.addInitScript((text) => sessionStorage.setItem('@norvZuvido:token', text), token);
  const price = page.getByText('R$ 151,20', { exact: true }).filter({ visible: true });

  await openSearch(page);
  await search(page, 'mouse');
  await expect(price).toBeVisible();
  await page
    .getByRole('button', { name: /^Favoritar/ })
    .filter({ visible: true })
    .click();
  await page.getByRole('button', { name: 'Favoritos', exact: true }).click();
  await expect(page.getByText('Meus desejos')).toBeVisible();
  await expect(price).toBeVisible();
  for (const path of ['/favoritos', '/', '/colecao/2001']) {
    await page.goto(path);
    await expect(price.first()).toBeVisible();
  }
});

test('removing a product from the history removes only that one', async ({ page, shop }) => {
  const [mouse, other] = shop.state.catalogue.byIds(['701000', '701001']);
  // One name contains the other.
  other!.productName = `${mouse!.productName} Plus`;
  const remove = page.getByRole('button', { name: 'Remover do histórico' });
  for (const [before, { productId }] of [other!, mouse!].entries()) {
    await page.goto(`/produto/${productId}`);
    await expect(page.getByText('Detalhes do produto')).toBeVisible();
    await shop.settled();
    await press(page, 'Pesquisar');
    await expect(remove).toHaveCount(before + 1);
  }
  // The taps go to measured coordinates, because a locator would look for a button again on the
  // second tap. Both hit the same spot, where another entry can move up once the first is gone.
  const { x, y, width, height } = (await remove.first().boundingBox())!;
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  await Promise.all([tap(), tap()]);
  await expect(remove).toHaveCount(1);
  await openSearch(page);
  // The shorter name can't match the longer one, so this shows which of the two entries is left.
  await expect(page.getByRole('button', { name: other!.productName })).toBeVisible();
  await expect(remove).toHaveCount(1);
});

test('filter choices that were not applied are discarded', async ({ page, shop }) => {
  await search(page, 'mouse');
  await press(page, 'Filtro');
  await page.getByRole('checkbox', { name: 'Maior Preço' }).click();
  const asked = shop.requests('product_search').length;
  await press(page, 'Fechar');
  await press(page, 'Filtro');
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0);
  expect(shop.requests('product_search')).toHaveLength(asked);
});

test('a click on the page counts while a sheet is still closing', async ({ page }) => {
  await search(page, 'notebook');
  const sort = page.getByRole('button', { name: 'Ordenar' });
  // Measured before the sheet covers the button. A click through the locator would wait until
  // nothing is in the way.
  const { x, y } = (await sort.boundingBox())!;
  await press(page, 'Filtro');
  await expect(page.getByRole('dialog')).toBeVisible();

  // Freeze the sheet halfway out of the screen until the click is over.
  await page.evaluate(() => {
    const freeze = ({ target }: Event) => {
      const [closing] = (target as Element).getAnimations();
      closing!.pause();
      closing!.currentTime = 200;
      // Capturing on the window comes before the handlers of the elements below it. Without
      // `finish`, the paused sheet would never finish closing.
      addEventListener('click', () => closing!.finish(), { capture: true, once: true });
    };
    addEventListener('animationstart', freeze, { once: true });
  });
  await page.keyboard.press('Escape');
  await page.waitForFunction(() =>
    document.getAnimations().some(({ playState }) => playState === 'paused'),
  );
  await page.mouse.click(x + 20, y + 20);
  // The array demands exactly one tab, so the filter sheet must be gone and the sort sheet open.
  await expect(page.getByRole('tab')).toHaveText([/Ordenar/]);
});

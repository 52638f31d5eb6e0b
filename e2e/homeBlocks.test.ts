/*
 * Drives the home page in a browser against the sandboxed shop and checks which blocks appear,
 * when distant ones load, what is left when the AI service is down, and when its timers run.
 * Faults and init scripts are set before the first `page.goto`, so they already hold for the first
 * load. Two tests scroll the whole home with one helper and search the text it gathers. The others
 * look at single blocks, at the requests the shop received, or at browser state such as local
 * storage and the clipboard.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/createSandbox.ts';
import { daysFromNow } from '../sandbox/catalogue/data/coupons.ts';
import { expectAccessible, expectAnnounced } from './accessibility.ts';
import { expect, test } from './shopper.ts';

const HOME = 'GET /admin/super-app/homes/active';
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const hero = (page: Page) => page.getByRole('group', { name: 'Destaques' });

/** Scrolls the home to its end, and returns every text that it showed on the way. */
async function readWholeHome(page: Page, shop: Sandbox) {
  // Climbs from the hero row to its nearest ancestor with `overflow-y: auto`, which is the box
  // that really scrolls. A handle is kept so that each later step works on the same element.
  // Without such an ancestor the climb ends in an exception, not in an endless loop.
  const feed = await hero(page).evaluateHandle((row) => {
    let box = row.parentElement!;
    while (getComputedStyle(box).overflowY !== 'auto') box = box.parentElement!;
    return box;
  });
  let texts = '';
  // The left operand is read before 1000 is added, the right one after the browser has clamped the
  // result. With a maximum of 2300 the steps are 0 < 1000, 1000 < 2000, 2000 < 2300 and then 2300
  // < 2300, which is false and ends the loop.
  const scrollOn = (box: HTMLElement) => box.scrollTop < ((box.scrollTop += 1000), box.scrollTop);
  do {
    await shop.settled(250);
    // Each stop adds the full text of the box, so a block may occur several times in the result.
    // Test it for presence, not for counts.
    texts += await feed.evaluate((box) => box.textContent);
  } while (await feed.evaluate(scrollOn));
  return texts;
}

/** Stores a favourite and two viewed products, the sources of the AI rows. */
const haveInterests = (page: Page) =>
  page.addInitScript(() => {
    // Init scripts also run in embedded frames; only the top document may write the entries.
    if (window !== window.top) return;
    const viewed = (productId: string) => ({ data: { productId, data: productId } });
    localStorage['@norvZuvido:wishlist'] = JSON.stringify([{ data: { id: '101000' } }]);
    localStorage['@norvZuvido:history'] = JSON.stringify({
      1700000000: viewed('701000'),
      1700000001: viewed('103000'),
    });
  });

test('a guest sees one hello bar and a countdown made from the showcase, and closes the bar for the day', async ({
  page,
  shop,
  context,
}) => {
  const image = `${shop.origin}/arquivos/ids/12-auto-auto/x.svg?from=https`;
  const coupon = { showCouponButton: true, coupon: 'GAMER5' };
  // Running from yesterday to tomorrow, the showcase is current whenever the test runs.
  const period = { startTime: daysFromNow(-1), endTime: daysFromNow(1) };
  // Bar A addresses logged-in customers, and the last two rows need a favourite or a viewed
  // product, which this guest does not have. All three must therefore stay away.
  const components = [
    { type: 'hello_bar', componentId: 'a', title: 'Aviso A', audience: 'logged_in' },
    { type: 'hello_bar', componentId: 'b', title: 'Aviso B', audience: 'all', ...coupon },
    { type: 'home_header', contents: [{ image }] },
    { type: 'explore_category' },
    { type: 'showcase', title: 'Gamer', productsId: ['101000', '104000'], ...period },
    { type: 'ai_showcase', title: 'Sugeridos', typeImport: 'cart_favorite' },
    { type: 'navigation_history', title: 'Vistos' },
  ];
  shop.fault(HOME, { status: 200, body: { id: 'x', components } });
  await page.goto('/');
  // One heading belongs to the countdown and one to the showcase that it was made from.
  await expect(heading(page, 'Gamer')).toHaveCount(2);
  // The `s` flag lets the dot cross line breaks, so this checks the order of the blocks as well as
  // their presence.
  await expect(page.locator('#root')).toHaveText(
    /Aviso B.*Categorias.*Gamer\d\dDias.*Ver tudo\s*Gamer/s,
  );
  await expect(page.getByText(/Aviso A|Sugeridos|Vistos/)).toHaveCount(0);
  const asked = shop.requests('GET /admin/yourviews').map(({ route }) => route.split('?')[1]);
  // The set ignores repeated requests, but each one must ask for both products together. No
  // request at all would not pass either.
  expect(new Set(asked)).toEqual(new Set(['productIds=101000,104000']));
  expect(shop.requests('POST /ai/')).toEqual([]);
  const barRecords = () =>
    page.evaluate(() => Object.keys(localStorage).filter((key) => /^hellobar/.test(key)));
  // Showing the bar stores nothing; only closing it leaves a record, under the component's id.
  expect(await barRecords()).toEqual([]);

  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.getByRole('button', { name: 'Resgatar' }).click();
  await expectAnnounced(page, 'Cupom copiado com sucesso!');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('GAMER5');
  await page.getByRole('button', { name: 'Fechar aviso' }).click();
  await expect(page.getByText('Aviso B')).toBeHidden();
  expect(await barRecords()).toEqual(['hellobar:dismissed:b']);
  await page.reload();
  await expect(heading(page, 'Gamer')).toHaveCount(2);
  await expect(page.getByText('Aviso B')).toBeHidden();
});

test('the home loads far blocks on the way down, without layout shift', async ({ page, shop }) => {
  await haveInterests(page);
  const loaded: string[] = [];
  // Attached before the page opens, so that no early request is missed.
  page.on('request', (request) => loaded.push(request.url()));
  const farParts = () => loaded.filter((url) => /AISuggestions|entrega\.svg/.test(url));
  await page.goto('/');
  await expect(page.getByRole('timer')).toBeAttached();
  // The absence of far requests proves something only after the first loading has calmed down.
  await shop.settled(400);
  expect(farParts()).toEqual([]);
  await expectAccessible(page);

  const texts = await readWholeHome(page, shop);
  for (const title of [
    'Escolhidos para você',
    'Combina com você',
    'Vistos por você',
    'Quem comprou',
  ]) {
    expect(texts).toContain(title);
  }
  expect(farParts()).not.toEqual([]);
  // `buffered` also delivers the shifts from before the observer existed, and `takeRecords` hands
  // them over at once. The values are added up: two shifts of 0.02 pass the limit of 0.05, three
  // do not.
  const shift = await page.evaluate(() => {
    const observer = new PerformanceObserver(() => {});
    observer.observe({ type: 'layout-shift', buffered: true });
    const shifts = observer.takeRecords() as unknown as { value: number }[];
    return shifts.reduce((sum, { value }) => sum + value, 0);
  });
  expect(shift).toBeLessThan(0.05);
});

test('while the AI service is down the home is complete and shows no error', async ({
  page,
  shop,
  allowConsole,
}) => {
  allowConsole(/^Error fetching (vitrine_ultimos_vistos|store_reviews):/);
  await haveInterests(page);
  shop.fault('/ai/', { status: 503 });
  await page.goto('/');
  const texts = await readWholeHome(page, shop);
  expect(texts).toContain('Acabou de chegar');
  // The rows based on the history fall back to the viewed products.
  const { productName } = shop.state.catalogue.byIds(['103000'])[0]!;
  // Takes up to 120 characters after each occurrence of the title, so the product name must stand
  // in that row and not just somewhere on the home.
  expect(texts.match(/Vistos por você.{0,120}/g)!.join()).toContain(productName);
  expect(texts).not.toMatch(/Combina com você|\berro\b|Ops,/);
  await expect(page.getByText(/Quem comprou|\berro\b/)).toHaveCount(0);
});

test('timers stop while another screen is in front, where the flash offer slides', async ({
  page,
}) => {
  await page.addInitScript(() => {
    // The native functions are kept before they are replaced, because the replacements call them.
    const { setInterval: start, clearInterval: stop } = window;
    const running = new Map<unknown, number>();
    Object.assign(window, {
      // Other intervals of the page are left out, so only the one-second and five-second timers
      // are compared.
      periods: () => [...running.values()].filter((ms) => ms === 1000 || ms === 5000).sort(),
      setInterval(run: () => void, ms: number) {
        const timer = start(run, ms);
        running.set(timer, ms);
        return timer;
      },
      clearInterval: (timer: number) => void (running.delete(timer), stop(timer)),
    });
  });
  // Polls, because timers start and stop a little after the navigation that causes it.
  const expectTimers = (periods: number[]) =>
    expect.poll(() => page.evaluate('periods()')).toEqual(periods);
  await page.goto('/');
  await expectTimers([1000, 5000]);
  await page.getByRole('button', { name: 'Comprar' }).click();
  await expect(page).toHaveURL(/103000/);
  await expectTimers([]);
  await page.goBack();
  await expectTimers([1000, 5000]);

  await page.getByRole('link', { name: 'Ver tudo: Oferta relâmpago' }).click();
  await expect(page).toHaveURL(/2002/);
  const slide = (place: number) =>
    page.getByRole('button', { name: `Oferta relâmpago, imagem ${place}` });
  const inPlace = (place: number) => expect(slide(place)).toBeInViewport({ ratio: 0.99 });
  await expect(page.getByText(/^Termina em 0\d dias$/)).toBeVisible();
  await expectTimers([1000, 5000]);
  // Reduced motion must end the five-second timer, which moves the slides, while the one-second
  // countdown goes on.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await expectTimers([1000]);
  await inPlace(1);
  // Going left from the first image wraps round to the third.
  await slide(1).press('ArrowLeft');
  await inPlace(3);
  await expectAccessible(page);
  await slide(3).click({ position: { x: 40, y: 20 } });
  await expect(page).toHaveURL(/2004/);
});

/*
 * Drives the cart and checkout in the browser and compares the screen with the cart object that
 * the sandbox keeps in memory. Most tests seed that object through `openCart`, act as a guest or
 * log in on the way, and then read the same object or the recorded requests. Several hold, delay
 * or lose a response to fix the order of events that would otherwise depend on timing. Where a
 * check reads the sandbox directly, it has to wait first, since such a read does not retry as a
 * locator does.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/createSandbox.ts';
import { customers } from '../sandbox/customers/data/customers.ts';
import { expect, openAs, test } from './shopper.ts';
import { field, fill, press, pressBack } from './steps/controls.ts';
import { payByPix } from './steps/shopping.ts';
import { PASSWORD, pasteCode, signUp } from './steps/signUp.ts';

const { adult: maria } = customers;

/** Opens the cart of a returning guest. */
async function openCart(page: Page, shop: Sandbox, ...products: string[]) {
  // The caller gets the sandbox's own object, so later changes made through the app can be read
  // from it.
  const cart = shop.state.carts.create();
  for (const id of products) {
    // The SKU is the product id with a 1 appended: 701000 becomes 7010001, the form that the
    // expectations below use.
    const line = { uniqueId: `line-${id}`, sku: `${id}1`, seller: '1', quantity: 1 };
    cart.lines.push({ ...line, attachments: [] });
  }
  // An init script runs before the page's own code on every load, so the app finds this cart id at
  // its first start and again after each reload or `goto`.
  await page.addInitScript(
    (shoppingCartId) =>
      localStorage.setItem('@norvZuvido:shoppingCartId', JSON.stringify({ shoppingCartId })),
    cart.id,
  );
  await page.goto('/carrinho');
  return cart;
}

async function logIn(page: Page) {
  await page.getByText('Acesse sua conta para escolher a entrega').click();
  await page.getByLabel('E-mail').fill(maria.email);
  await page.getByLabel('Senha', { exact: true }).fill(maria.password);
  await page.getByRole('button', { name: 'Fazer login' }).click();
}

const plus = (page: Page) => page.getByRole('button', { name: /^Aumentar/ });
/**
 * There is one such button per removable line, so the tests also count them to learn how many
 * products the cart shows.
 */
const trash = (page: Page) => page.getByRole('button', { name: /^Remover/ });

test('the delivery chosen last is the one that is paid', async ({ page, shop }) => {
  const cart = await openCart(page, shop, '701000');
  await logIn(page);
  const option = page.getByRole('checkbox');
  const proceed = page.getByRole('button', { name: 'Continuar' });
  await expect(option).toHaveCount(4);
  await expect(proceed).toBeDisabled();

  await option.nth(0).click();
  await expect(proceed).toBeEnabled();
  // A different quantity makes the earlier choice void: the option is unchecked and the shopper
  // can't continue until choosing again.
  await plus(page).click();
  await expect(proceed).toBeDisabled();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0);

  await expect(option).toHaveCount(4);
  // Two choices follow each other without a wait between them, so their requests may overlap. The
  // street and the delivery checked at the end must both belong to the second one.
  await option.nth(1).click();
  await option.nth(2).click();
  await proceed.click();
  await expect(page.getByRole('heading', { name: 'Pagamento' }).first()).toBeVisible();
  expect(cart.address).toMatchObject({ street: 'Rua XV de Novembro' });
  expect(cart.lines).toMatchObject([{ quantity: 2, delivery: { selectedSla: 'Econômica' } }]);
});

test('an order goes to the address as it was just saved, also after a reload', async ({
  page,
  shop,
}) => {
  // For these 5 seconds a search can lag behind a save. The reload falls into that time, and the
  // page must still show number 77 instead of the earlier one.
  shop.state.searchIndex.delayMs = 5000;
  await openAs(page, shop, maria, '/produto/701000');
  await press(page, 'Comprar');
  await page.getByRole('link', { name: 'Editar Casa' }).click();
  await fill(page, { 'Número*': '77' });
  await press(page, 'Salvar Endereço');
  await expect(page.getByText('Endereço salvo com sucesso.')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Avenida Paulista, 77 - Bela Vista')).toBeVisible();
  await payByPix(page);
  const [order] = shop.state.purchases.placed;
  expect(order!.form.shippingData.address).toMatchObject({ number: '77' });
});

test('only the addresses in view are quoted, and the chosen one is ordered to', async ({
  page,
  shop,
}) => {
  const quotes = () => shop.requests('attachments/shippingData');
  const [casa] = shop.state.records.AD;
  // Adds 18 copies of the first address, each with its own id, name and number, which makes the
  // list far longer than the screen.
  for (let number = 3; number <= 20; number++) {
    const address = { id: `ad-${number}`, addressName: `Casa ${number}`, number: `${number}` };
    shop.state.records.AD.push({ ...casa!, ...address });
  }
  await openCart(page, shop, '701000');
  await logIn(page);
  const optionsOf = (name: string) =>
    page.getByRole('group', { name: `Entrega em ${name}`, exact: true }).getByRole('checkbox');
  await optionsOf('Casa').first().click();
  await expect(optionsOf('Casa').first()).toBeChecked();

  // The keyboard scrolls to what it focuses.
  await page.getByRole('link', { name: 'Editar Casa 20' }).focus();
  await expect(optionsOf('Casa 20')).toHaveCount(2);
  // Fewer than 12 requests for about twenty addresses means that those scrolled past were not all
  // quoted.
  expect(quotes().length).toBeLessThan(12);
  // Quoting an address that merely came into view must not select a delivery, so that request
  // carries no `logisticsInfo`.
  expect(quotes().at(-1)!.body).not.toContain('logisticsInfo');
  await press(page, 'Continuar');
  await expect(page.getByRole('heading', { name: 'Pagamento' }).first()).toBeVisible();
  // The last request is read once, without retrying, so the traffic has to end first. It must name
  // Casa, which was chosen, and not Casa 20, which was looked at last.
  await shop.settled();
  expect(JSON.parse(quotes().at(-1)!.body)).toMatchObject({
    address: { number: casa!.number },
    logisticsInfo: [{ selectedSla: 'Econômica' }],
  });
});

test('rapid taps leave the same cart as slow ones', async ({ page, shop }) => {
  const cart = await openCart(page, shop, '101000', '701000', '901000');
  await page.getByText('Contrate o seguro').click();
  await page.getByText('Adicionar seguro').click();
  await expect(page.getByText('Seguro de Garantia Estendida')).toBeVisible();
  // Sorted, so that the comparison doesn't depend on the order of the lines.
  const held = () => cart.lines.map(({ sku, quantity }) => `${sku} ×${quantity}`).sort();

  // Holding the update makes both clicks happen before any answer to the first has arrived.
  const update = shop.hold('/items/update');
  await plus(page).first().dblclick();
  update.release();
  // One plus two taps makes 3, and the insurance, SKU 757, follows its product from 1 to 3.
  await expect.poll(held).toEqual(['1010001 ×3', '7010001 ×1', '757 ×3', '9010001 ×1']);

  // By its name, because its position changes when the first product disappears.
  const second = await trash(page).nth(1).getAttribute('aria-label');
  // The second click of the pair must not remove the product that moves up into the first place.
  // The insurance has to go along with its product, so a single line remains in the end.
  await trash(page).first().dblclick();
  await page.getByRole('button', { name: second!, exact: true }).click();
  await expect(trash(page)).toHaveCount(1);
  await expect.poll(held).toEqual(['9010001 ×1']);
});

test('a tap on "+" or on the trash updates the screen before the response arrives', async ({
  page,
  shop,
}) => {
  await openCart(page, shop, '701000');
  // The trash comes last because it empties the cart, after which there would be no "+" to tap.
  for (const button of [plus(page), trash(page)]) {
    const update = shop.hold('/items/update');
    await button.click();
    // From here the sandbox has the request but has not answered, so the progress indicator can't
    // be a result of the response.
    await update.arrived;
    await expect(page.locator('[aria-busy=true]').getByRole('progressbar').first()).toBeVisible();
    update.release();
    await expect(page.locator('[aria-busy=true]')).toHaveCount(0);
  }
});

test('a shared cart replaces the shopper’s own once it has loaded', async ({
  page,
  shop,
  allowConsole,
}) => {
  allowConsole(/shared cart/);
  const own = await openCart(page, shop, '701000');
  await expect(trash(page)).toHaveCount(1);
  // No cart has this id, so the shopper's own product must still be there.
  await page.goto('/super-app/share/cart/gone');
  await expect(page.getByText('Mouse Gamer')).toBeVisible();

  const shared = shop.state.carts.create();
  shared.lines.push({ ...own.lines[0]!, uniqueId: 'shared', sku: '9010001' });
  await page.goto(`/super-app/share/cart/${shared.id}?utm_source=amiga`);
  await expect(page.getByText('Mochila')).toBeVisible();
  // Exactly one request for the shared cart: opening the link must not load it twice.
  expect(shop.requests(`GET /proxy/api/checkout/pub/orderForm/${shared.id}`)).toHaveLength(1);
});

test('a guest’s cart is emptied after a day without a visit', async ({ page, shop }) => {
  await page.goto('/');
  // Moves the stored time of the last visit into the past instead of waiting for hours to go by.
  const leave = (hours: number) =>
    page.evaluate((time) => {
      localStorage['last_cart_access'] = new Date(Date.now() - time).toISOString();
    }, hours * 3_600_000);
  await leave(23);
  const cart = await openCart(page, shop, '701000', '901000');
  await expect(trash(page)).toHaveCount(2);
  // A removal could still be on its way while the screen shows both products, so the requests must
  // finish before the lines are counted.
  await shop.settled();
  expect(cart.lines).toHaveLength(2);

  // Some time passes before the reloaded app reads this value, so the absence is slightly longer
  // than 24 hours.
  await leave(24);
  await page.reload();
  await expect(page.getByText('Carrinho vazio')).toBeVisible();
  expect(cart.lines).toEqual([]);
});

test('a removal that the browser resends takes no other product', async ({ page, shop }) => {
  const cart = await openCart(page, shop, '701000', '901000');
  await expect(trash(page)).toHaveCount(2);
  // Only the first answer is lost, so the removal is sent again although it may already have taken
  // effect. Repeating it by position would then hit 901000, which has moved up to the first place.
  shop.fault('/items/update', { loseAnswer: true, times: 1 });
  await trash(page).first().click();
  await expect(trash(page)).toHaveCount(1);
  await expect(page.getByText(/Alçario/)).toBeVisible();
  expect(cart.lines).toMatchObject([{ sku: '9010001', quantity: 1 }]);
});

test('two tabs that add their first product at once share one cart', async ({
  page,
  shop,
  context,
}) => {
  // Pages of one context share `localStorage`, as two tabs of a browser do, and here neither has a
  // cart yet.
  const other = await context.newPage();
  await page.goto('/produto/701000');
  await other.goto('/produto/901000');
  const buttons = [page, other].map((tab) =>
    tab.getByRole('button', { name: 'Comprar', exact: true }).first(),
  );
  // Both buttons must be ready first; otherwise the wait for one page would separate the two
  // clicks.
  for (const button of buttons) await expect(button).toBeVisible();
  await Promise.all(buttons.map((button) => button.click()));
  for (const tab of [page, other]) await expect(tab).toHaveURL(/\/carrinho$/);
  // The first tab may have loaded the cart before the other one added its product, so it is read
  // afresh.
  await page.reload();
  await expect(trash(page)).toHaveCount(2);
});

test('a password recovery started in the checkout’s own cart ends there', async ({
  page,
  shop,
}) => {
  await openCart(page, shop, '701000');
  await page.goto('/finalizar');
  const openRecovery = async () => {
    await page.getByText('Acesse sua conta para escolher a entrega').click();
    await page.getByText('Esqueci minha senha').click();
    await expect(page.getByText('Não lembra a sua senha?')).toBeVisible();
    // Waits until the login sheet has left the page, so that going back concerns the recovery
    // screen alone.
    await expect(page.getByRole('dialog')).toHaveCount(0);
  };
  await openRecovery();
  // Abandoning the recovery must lead back to the checkout too, and leave it able to start another
  // one.
  await pressBack(page);
  await expect(page).toHaveURL('/finalizar');

  await openRecovery();
  // The login sheet has a field of the same name until it has slid out.
  await expect(field(page, 'E-mail')).toHaveCount(1);
  await fill(page, { 'E-mail': maria.email });
  await page.keyboard.press('Enter');
  await fill(page, { 'Nova senha': PASSWORD, 'Confirmar nova senha': PASSWORD });
  await press(page, 'Alterar senha');
  await pasteCode(page);
  await expect(page).toHaveURL('/finalizar');
  // The delivery options appear for the saved addresses, which shows that the new password also
  // logged the customer in.
  await expect(page.getByRole('checkbox')).toHaveCount(4);
});

test('a sign-up started in the checkout’s own cart ends there', async ({ page, shop }) => {
  await openCart(page, shop, '701000');
  await page.goto('/finalizar');
  const openLogin = () => page.getByText('Acesse sua conta para escolher a entrega').click();
  await openLogin();
  await page.getByText('Crie uma aqui').click();
  await expect(page.getByRole('heading', { name: 'Cadastrar' })).toBeVisible();
  await pressBack(page);
  await expect(page).toHaveURL('/finalizar');

  await openLogin();
  await signUp(page);
  await expect(page).toHaveURL('/finalizar');
  // A customer who has just signed up has no saved address, so the checkout asks for one where a
  // returning customer sees delivery options.
  await expect(page.getByText('Cadastrar endereço')).toBeVisible();
});

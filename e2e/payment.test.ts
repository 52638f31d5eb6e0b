import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/createSandbox.ts';
import { customers } from '../sandbox/customers/data/customers.ts';
import { showBuyer } from '../test/showBuyer.ts';
import { expect, openAs, test } from './shopper.ts';

const { adult: maria } = customers;

const PLACEMENT = [
  /attachments\/paymentData$/,
  /attachments\/shippingData$/,
  /\/transaction$/,
  /\/payments$/,
  /\/gatewayCallback\//,
];

/** Opens the payment page with Maria logged in and a delivery chosen. */
async function openPayment(page: Page, shop: Sandbox, products = ['701000', '101000']) {
  const cart = shop.state.carts.create();
  const delivery = { selectedSla: 'Expressa', selectedDeliveryChannel: 'delivery', addressId: 'a' };
  for (const id of products) {
    const line = { uniqueId: `line-${id}`, sku: `${id}1`, seller: '1', quantity: 1 };
    cart.lines.push({ ...line, attachments: [], delivery });
  }
  cart.address = { ...maria.addresses[0], addressId: 'a' };
  cart.profile = { email: maria.email };
  await page.addInitScript(
    ([shoppingCartId, token]) => {
      // Seed only once: the app removes the cart id after an order.
      if (sessionStorage['@norvZuvido:token']) return;
      localStorage['@norvZuvido:shoppingCartId'] = JSON.stringify({ shoppingCartId });
      sessionStorage['@norvZuvido:token'] = token;
    },
    [cart.id, shop.state.sessions.start(maria.email)] as const,
  );
  // Whoever opens the page by its address may pay a cart that the platform shows to be his.
  showBuyer(shop, cart.profile);
  await page.goto('/finalizar/pagamento');
  await expect(page.getByText(/^Total R\$/)).toHaveCount(4);
  return cart;
}

const option = (page: Page, name: RegExp) => page.getByRole('radio', { name });
const finish = (page: Page) => page.getByRole('button', { name: 'Finalizar compra' });
/** The last line of the summary. */
const total = (page: Page) => page.getByText('Total', { exact: true }).locator('xpath=..');

test('refused card, then Pix', async ({ page, shop, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const cart = await openPayment(page, shop);
  await option(page, /Crédito/).click();
  await page.getByLabel('Número no cartão').pressSequentially('4000000000000002');
  await page.keyboard.type('MARIA LIMA');
  await page.keyboard.press('Enter');
  await page.keyboard.type('1249');
  await page.keyboard.type('123');
  await page.getByRole('button', { name: /^1x de/ }).click();
  await page.getByRole('radio', { name: /^3x/ }).hover();
  // The second tap of a double tap must not mark the offer that is now under the finger.
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await expect(page.getByRole('radio', { name: /^1x/ })).toBeChecked();
  await page.getByRole('radio', { name: /^3x/ }).click();
  await page.getByRole('button', { name: 'Selecionar' }).click();
  await finish(page).click();
  await expect(page.getByText('Não foi possível concluir o pagamento')).toBeVisible();
  expect(cart.lines).toHaveLength(2);

  await page.getByRole('button', { name: 'Revisar pagamento' }).click();
  await expect(page.getByLabel('Número no cartão')).toBeFocused();
  await expect(page.getByLabel('Número no cartão')).toBeInViewport();
  await option(page, /PIX/).click();
  await expect(finish(page)).toBeEnabled();
  const before = shop.requests().length;
  await finish(page).dblclick();
  await expect(page.getByText('foi concluído com sucesso!')).toBeVisible();

  const calls = shop
    .requests()
    .slice(before)
    .filter(({ route }) => PLACEMENT.some((call) => call.test(route)));
  expect(calls).toHaveLength(5);
  PLACEMENT.forEach((call, at) => expect(calls[at]!.route).toMatch(call));
  expect(calls[3]!.body).not.toContain('fields');
  expect(calls[4]!.headers.cookie).toMatch(/Vtex_CHKO_Auth=.*; CheckoutDataAccess=/);
  const [purchase] = shop.state.purchases.placed;
  expect(shop.state.purchases.placed).toHaveLength(1);

  await page.getByRole('button', { name: 'Copiar código' }).click();
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  await expect.poll(copied).toContain(purchase!.payments[0]!.id);
  await page.getByRole('button', { name: 'Fechar' }).click();
  await page.goto('/carrinho');
  await expect(page.getByText('Carrinho vazio')).toBeVisible();
});

test('an order is placed once across a session renewal, and its boleto loads when the connection returns', async ({
  page,
  shop,
  context,
}) => {
  await openPayment(page, shop);
  await option(page, /Boleto/).click();
  await expect(finish(page)).toBeEnabled();
  shop.fault('/gatewayCallback/', { status: 401, times: 1 });
  shop.fault('GET /proxy/api/pvt/transactions', { status: 200, body: 'nada' });
  await finish(page).click();
  await expect(page.getByText('foi concluído com sucesso!')).toBeVisible();
  const [order, ...others] = shop.state.purchases.placed;
  await expect(page.getByRole('dialog').getByText(`${order!.orderGroup}-01`)).toBeVisible();
  expect(others).toEqual([]);

  await expect(page.getByText('Não foi possível obter o boleto.')).toBeVisible();
  shop.fault('GET /proxy/api/pvt/transactions', {});
  await context.setOffline(true);
  await context.setOffline(false);
  await expect(page.getByText('linha digitável')).toBeVisible();

  await page.getByRole('button', { name: 'Fechar' }).click();
  await page.goto('/carrinho');
  await expect(page.getByText('Carrinho vazio')).toBeVisible();
});

test('with a voucher the total shown is the total charged', async ({ page, shop }) => {
  await openPayment(page, shop);
  await page.getByRole('textbox', { name: 'Vale presente' }).fill('VALE50');
  await page.keyboard.press('Enter');
  await expect(page.getByText('R$ 50', { exact: true })).toBeVisible();
  await expect(page.getByText(/^Total R\$/)).toHaveCount(4);
  await option(page, /PIX/).click();
  await expect(finish(page)).toBeEnabled();

  // Part of the voucher is spent on another device.
  shop.state.vouchers[0]!.balance = 20;
  await finish(page).click();
  await expect(page.getByText('O valor da compra mudou')).toBeVisible();
  await shop.settled();
  const shown = await total(page).innerText();
  await expect(option(page, /PIX/)).toContainText(shown.replace(/^Total\s*/, ''));

  await finish(page).click();
  await expect(page.getByText('foi concluído com sucesso!')).toBeVisible();
  const [pix, voucher] = shop.state.purchases.placed[0]!.payments;
  expect(voucher!.value).toBe(2000);
  expect(shown.replace(/\D/g, '')).toBe(String(pix!.value));
});

test('a reload while the gateway is working waits for that payment and orders nothing else', async ({
  page,
  shop,
}) => {
  await openPayment(page, shop);
  await option(page, /PIX/).click();
  const gateway = shop.hold('/gatewayCallback/', { at: 'request' });
  await finish(page).click();
  await gateway.arrived;
  await page.reload();
  const confirming = page.getByText('Estamos confirmando o seu pagamento.');
  await page.getByRole('button', { name: 'Fechar' }).click();
  await option(page, /Boleto/).click();
  await finish(page).click();
  await expect(confirming).toBeVisible();

  gateway.release();
  await expect(page.getByText('Este pedido é da sua tentativa anterior de compra.')).toBeVisible();
  await expect(page.getByText('Não foi possível obter o código Pix.')).toBeVisible();
  expect(shop.state.purchases.all).toHaveLength(1);
});

test('other tabs neither change the running order nor order its cart again', async ({
  page,
  shop,
  context,
}) => {
  test.slow();
  await openPayment(page, shop);
  const [hurried, stale] = [await context.newPage(), await context.newPage()];
  for (const tab of [hurried, stale]) {
    await openAs(tab, shop, maria, '/finalizar/pagamento');
    await option(tab, /PIX/).click();
    await expect(finish(tab)).toBeEnabled();
  }
  await page.getByRole('textbox', { name: 'Vale presente' }).fill('VALE50');
  await page.keyboard.press('Enter');
  await expect(page.getByText('R$ 50', { exact: true })).toBeVisible();
  await option(page, /PIX/).click();

  await expect(finish(page)).toBeEnabled();

  const delivery = shop.hold('attachments/shippingData', { times: 1 });
  await finish(page).click();
  await delivery.arrived;
  await finish(hurried).click();
  await expect(hurried.getByText('Processando Pagamento')).toBeVisible();
  await shop.settled();
  delivery.release();
  await expect(page.getByText('foi concluído com sucesso!')).toBeVisible();
  await expect(
    hurried.getByText(/foi concluído com sucesso!|já foi comprado/).first(),
  ).toBeVisible();

  await finish(stale).click();
  await expect(stale.getByText('Este carrinho já foi comprado.')).toBeVisible();
  await expect(stale.getByText('Carrinho vazio').last()).toBeVisible();
  expect(shop.state.purchases.all).toMatchObject([{ payments: [{}, { value: 5000 }] }]);
  expect(shop.requests('/metrics')).toHaveLength(1);
});

test('a friend with the same cart chooses another delivery, and the customer is asked before the order, also after a reload', async ({
  page,
  shop,
}) => {
  const cart = await openPayment(page, shop);
  const chooseForAna = () =>
    Object.assign(cart.address!, { receiverName: 'Ana Souza', street: 'Rua da Praia' });
  const expectQuestion = async () => {
    await expect(page.getByText('Confirme a entrega no carrinho antes de pagar.')).toBeVisible();
    await expect(page).toHaveURL(/finalizar$/);
    expect(shop.state.purchases.all).toEqual([]);
    await page.getByRole('checkbox').first().click();
    await page.getByRole('button', { name: 'Continuar' }).click();
  };
  await option(page, /PIX/).click();
  await expect(finish(page)).toBeEnabled();
  chooseForAna();
  await finish(page).click();
  await expectQuestion();

  await expect(page.getByText(/^Total R\$/)).toHaveCount(4);
  chooseForAna();
  await page.reload();
  await expectQuestion();

  await option(page, /PIX/).click();
  await finish(page).click();
  await expect(page.getByText('foi concluído com sucesso!')).toBeVisible();
  expect(cart.address).toMatchObject({ street: 'Avenida Paulista' });
});

test('Back under the loader changes nothing of what is charged', async ({ page, shop }) => {
  await openPayment(page, shop);
  // Through the cart, so that Back leads there.
  await page.goto('/finalizar');
  await page.getByRole('checkbox').first().click();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.getByRole('textbox', { name: 'Vale presente' }).fill('VALE50');
  await page.keyboard.press('Enter');
  await expect(page.getByText('R$ 50', { exact: true })).toBeVisible();
  await option(page, /PIX/).click();
  await expect(finish(page)).toBeEnabled();
  const shown = await total(page).innerText();

  const delivery = shop.hold('attachments/shippingData', { times: 1 });
  await finish(page).click();
  await delivery.arrived;
  await page.goBack();
  await expect(page).toHaveURL(/finalizar\/pagamento$/);
  await shop.settled(600);
  delivery.release();
  await expect(page.getByText('foi concluído com sucesso!')).toBeVisible();
  const [pix, voucher] = shop.state.purchases.placed[0]!.payments;
  expect([String(pix!.value), voucher?.value]).toEqual([shown.replace(/\D/g, ''), 5000]);
});

test('Back, one more unit and Forward: the freight is in every total', async ({ page, shop }) => {
  await openPayment(page, shop, ['701000']);
  await page.goto('/finalizar');
  await page.getByRole('checkbox').first().click();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByText(/^Total R\$/)).toHaveCount(4);
  await page.goBack();
  const quotes = shop.requests('attachments/shippingData').length;
  await page.getByRole('button', { name: /^Aumentar/ }).click();
  await expect.poll(() => shop.requests('attachments/shippingData').length).toBe(quotes + 2);
  await page.goForward();
  await expect(page.getByText(/^Total R\$/)).toHaveCount(4);
  const offered = await option(page, /PIX/)
    .getByText(/^Total/)
    .innerText();
  await option(page, /PIX/).click();
  await expect(finish(page)).toBeEnabled();
  await expect(total(page)).toContainText(offered.replace('Total ', ''));
});

for (const who of ['guest', 'minor', 'company'] as const) {
  test(`the payment page’s address sends a ${who} to the cart`, async ({ page, shop }) => {
    const cart = shop.state.carts.create();
    cart.lines.push({ uniqueId: 'a', sku: '7010001', seller: '1', quantity: 1, attachments: [] });
    cart.profile = { email: who === 'guest' ? maria.email : customers[who].email };
    await page.addInitScript((shoppingCartId) => {
      localStorage['@norvZuvido:shoppingCartId'] = JSON.stringify({ shoppingCartId });
    }, cart.id);
    if (who === 'guest') await page.goto('/finalizar/pagamento');
    else await openAs(page, shop, customers[who], '/finalizar/pagamento');
    await expect(page).toHaveURL(/finalizar$/);
    await expect(page.getByText(/Mouse Gamer/).first()).toBeVisible();
    expect(shop.requests('attachments/paymentData')).toEqual([]);
  });
}

test('a card edited out of order is charged as displayed', async ({ page, shop }) => {
  await openPayment(page, shop);
  await option(page, /Crédito/).click();
  await page.getByLabel('Cód. Segurança').fill('123');
  await page.getByLabel('Data Expiração').pressSequentially('1/2049');
  const name = page.getByLabel('Nome no cartão');
  await name.fill('MARIA LMA');
  const number = page.getByLabel('Número no cartão');
  await number.fill('5555 5555 5555 4444');
  // A digit in the middle is corrected, then the whole number is replaced.
  await number.fill('4111111111191111');
  await number.evaluate((input: HTMLInputElement) => input.setSelectionRange(14, 14));
  await page.keyboard.press('Backspace');
  await page.keyboard.type('1');
  await expect(number).toHaveValue('4111 1111 1111 1111');
  await name.focus();
  await name.evaluate((input: HTMLInputElement) => input.setSelectionRange(7, 7));
  await page.keyboard.type('I');
  await expect(name).toHaveValue('MARIA LIMA');
  await finish(page).click();
  await expect(page.getByText('foi concluído com sucesso!')).toBeVisible();

  const [sent] = shop.requests('POST /proxy/api/pub/transactions');
  expect(JSON.parse(sent!.body)).toMatchObject([
    {
      paymentSystem: 2,
      fields: {
        cardNumber: '4111111111111111',
        holderName: 'MARIA LIMA',
        dueDate: '01/49',
        validationCode: '123',
      },
    },
  ]);
  const kept = await page.evaluate(() =>
    JSON.stringify([{ ...localStorage }, { ...sessionStorage }]),
  );
  expect(kept).not.toContain('4111');
});

test('the layout does not shift while prices load or when an option is chosen', async ({
  page,
  shop,
}) => {
  await openPayment(page, shop);
  const placeOf = async (name: RegExp) => (await option(page, name).boundingBox())!.y;
  await option(page, /Crédito/).click();
  await expect(page.getByLabel('Número no cartão')).toBeFocused();
  await option(page, /Boleto/).scrollIntoViewIfNeeded();
  const tapped = await placeOf(/Boleto/);
  await option(page, /Boleto/).click();
  expect(await placeOf(/Boleto/)).toBeCloseTo(tapped, 0);
  await option(page, /Boleto/).click();

  const heightOfRest = async () => {
    const from = await page.getByText('Formas de Pagamento').boundingBox();
    return (await finish(page).boundingBox())!.y - from!.y;
  };
  const height = await heightOfRest();
  const prices = shop.hold('attachments/paymentData');
  await page.getByRole('textbox', { name: 'Cupom' }).fill('NADA');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Cupom NADA inválido')).toBeVisible();
  await expect(page.getByLabel('Carregando')).toBeVisible();
  expect(await heightOfRest()).toBeCloseTo(height, 0);
  prices.release();
  await expect(page.getByText(/^Total R\$/)).toHaveCount(4);
  expect(await heightOfRest()).toBeCloseTo(height, 0);
});

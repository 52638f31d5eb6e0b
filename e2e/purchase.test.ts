/*
 * Follows a purchase from finding a product to the placed order, for a guest, a returning
 * customer, customers who may not buy, and a connection that drops. The tests share locators and
 * chooseDelivery, which takes the page from the cart to loaded payment prices. What the screen
 * says is checked against the sandbox's requests and placed orders, so a double tap or a reload
 * that bought twice would show. Along the way the focus, the announcements and the accessibility
 * of the screens are checked too.
 */
import type { Page } from '@playwright/test';
import { customers } from '../sandbox/customers/data/customers.ts';
import { expectAccessible, expectFocusInDialog, expectAnnounced } from './accessibility.ts';
import { expect, logIn, logInFirst, openAs, test } from './shopper.ts';
import { search } from './steps/shopping.ts';

const { step } = test;
const { adult: maria, company, minor } = customers;

/**
 * A string matches any part of the name, ignoring case, and the first match wins. Pass an anchored
 * pattern where a longer name could come earlier.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const cards = (page: Page) => page.getByRole('link').filter({ hasText: /-\d{3}/ });
const deliveries = (page: Page) => page.getByRole('checkbox');
/** One total per payment option, once its price has loaded. */
const prices = (page: Page) => page.getByText(/^Total R\$/);
const success = (page: Page) => page.getByText('foi concluído com sucesso!');

/**
 * Needs a logged-in customer with the cart open. It returns only when all 4 payment totals have
 * loaded, so callers can pick a payment option at once.
 */
async function chooseDelivery(page: Page) {
  await expect(deliveries(page)).toHaveCount(4);
  await deliveries(page).first().click();
  await press(page, 'Continuar');
  await expect(prices(page)).toHaveCount(4);
}

test('a guest finds a notebook by category and filter, compares two product pages, adds one with a kit item, logs in from the cart, chooses a delivery, pays by Pix and copies the code', async ({
  page,
  shop,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.goto('/');

  await step('finds a notebook by category and filter', async () => {
    const categories = page.getByRole('group', { name: 'Categorias' });
    await expect(categories).toBeVisible();
    await expectAccessible(page);
    await categories.getByText('Notebooks').click();
    await expect(cards(page).first()).toBeVisible();
    await expectAccessible(page);
    await press(page, 'Filtro');
    await page.getByRole('tab', { name: 'Memória RAM' }).click();
    await page.getByRole('checkbox', { name: '16 GB DDR5' }).click();
    await expectFocusInDialog(page);
    await expectAccessible(page);
    await press(page, 'Aplicar filtros');
    await expect(page.getByText('Você filtrou por: 16 GB DDR5')).toBeVisible();
    await expectAnnounced(page, /^\d+ resultados$/);
    await expect(button(page, 'Filtro')).toBeFocused();
  });

  await step('compares two product pages, with the keyboard alone', async () => {
    // The locators are resolved again after each return, so the list must come back in the same
    // order for the focus check to hold. Focus has to land on the card that was opened, not at the
    // top of the page.
    for (const card of [cards(page).nth(1), cards(page).first()]) {
      await card.press('Enter');
      await expect(page.getByText('Personalize o seu Kit')).toBeVisible();
      await button(page, 'Voltar').press('Enter');
      await expect(card).toBeFocused();
    }
  });

  await step('adds one with a kit item', async () => {
    await cards(page).first().click();
    await expect(page.getByText('Personalize o seu Kit')).toBeVisible();
    // This item brings the cart to 3: the notebook, the kit item and the gift.
    await page.getByRole('checkbox').first().click();
    await expectAccessible(page);
    await press(page, 'Adicionar ao carrinho');
    await expectAnnounced(page, 'Produtos adicionados ao carrinho com sucesso!');
    // A gift comes with this notebook.
    await press(page, 'Carrinho, 3 itens');
  });

  await step('logs in from the cart', async () => {
    const login = page.getByRole('link', { name: 'Acesse sua conta para escolher a entrega' });
    await expect(login).toBeVisible();
    await expectAccessible(page);
    await login.click();
    await expectFocusInDialog(page);
    await expectAccessible(page);
    await page.keyboard.press('Escape');
    await expect(login).toBeFocused();
    // Enter goes to whatever has the focus, so the login reopens only if Escape really gave the
    // focus back to the link.
    await page.keyboard.press('Enter');
    await logIn(page, maria);
  });

  await step('chooses a delivery', async () => {
    await expect(deliveries(page)).toHaveCount(4);
    await expectAccessible(page);
    await chooseDelivery(page);
  });

  await step('pays by Pix and copies the code', async () => {
    await expectAccessible(page);
    await page.getByRole('radio', { name: /PIX/ }).click();
    await press(page, 'Finalizar compra');
    await expectAnnounced(page, 'foi concluído com sucesso!');
    await expectFocusInDialog(page);
    await expectAccessible(page);
    await press(page, 'Copiar código');
    await expectAnnounced(page, 'Código copiado com sucesso!');
    // Reading the clipboard works through the permissions granted at the start. The copied code
    // must contain the id of the order's first payment.
    const copied = () => page.evaluate(() => navigator.clipboard.readText());
    await expect.poll(copied).toContain(shop.state.purchases.placed[0]!.payments[0]!.id);
  });

  const [profile] = shop.requests('clientProfileData');
  expect(JSON.parse(profile!.body)).toMatchObject({ email: maria.email });
});

test('a returning customer searches, buys from a product card and pays by credit card after a refusal; card data reaches only the payment calls', async ({
  page,
  shop,
}) => {
  await openAs(page, shop, maria);
  await search(page, 'mouse gamer');
  await expect(button(page, /^Comprar /)).toBeVisible();
  await expectAccessible(page);
  // The double click must add the product once. The count is taken after the delivery step, when a
  // second request would have been recorded.
  await button(page, /^Comprar /).dblclick();
  await chooseDelivery(page);
  expect(shop.requests('/items')).toHaveLength(1);

  await page.getByRole('radio', { name: /Crédito/ }).click();
  const number = page.getByLabel('Número no cartão');
  await number.fill('4000000000000002');
  await page.getByLabel('Nome no cartão').fill('MARIA LIMA');
  await page.getByLabel('Data Expiração').fill('12/49');
  await page.getByLabel('Cód. Segurança').fill('987');
  await expectAccessible(page);
  await press(page, 'Finalizar compra');
  await expectAnnounced(page, 'Não foi possível concluir o pagamento');
  await expectFocusInDialog(page);
  await expectAccessible(page);
  await press(page, 'Revisar pagamento');
  // Only the number is typed again. The name, expiry date and code stay as the refused attempt
  // left them.
  await number.fill('4111111111111111');
  await press(page, 'Finalizar compra');
  await expect(success(page)).toBeVisible();

  // Leaves out the two kinds of payment route and keeps every other recorded request. Both browser
  // storages are copied into plain objects, because evaluate can only return serialisable values.
  const others = shop
    .requests()
    .filter(({ route }) => !/attachments\/paymentData|\/payments$/.test(route));
  const stored = await page.evaluate(() => [{ ...localStorage }, { ...sessionStorage }]);
  const exposed = JSON.stringify([others, stored]);
  for (const secret of ['4000000000000002', '4111111111111111', '"987"', '12/49'])
    expect(exposed).not.toContain(secret);
});

/**
 * Each row gives the title, the customer, the notice text, the button that closes the notice, and
 * the name of the buy button on the product page. For a minor that button reads 'Compra bloqueada'
 * but still opens the notice when pressed.
 */
const stopped = [
  ['a minor', minor, 'é menor de idade', 'Entendido', 'Compra bloqueada'],
  // Exact, because the card that the product page covers has a "Comprar Mouse …".
  ['a company', company, 'Aviso importante:', 'Entendi', /^Comprar$/],
] as const;
for (const [who, customer, notice, close, purchase] of stopped) {
  test(`${who} can browse but is blocked from buying, on a card and on the product page`, async ({
    page,
    shop,
  }) => {
    const closeNotice = async () => {
      await expect(page.getByText(notice)).toBeVisible();
      await press(page, close);
      await expect(page.getByText(notice)).toBeHidden();
    };
    await logInFirst(page, customer);
    // A company gets the notice right after the login.
    if (customer === company) await closeNotice();
    await search(page, 'mouse gamer');
    await press(page, /^Comprar /);
    await expect(page.getByText(notice)).toBeVisible();
    await expectFocusInDialog(page);
    await expectAccessible(page);
    await closeNotice();
    await cards(page).first().click();
    // Both buttons must raise the notice, and closing it must return the focus to the one pressed.
    for (const name of [purchase, 'Adicionar ao carrinho']) {
      await press(page, name);
      await closeNotice();
      await expect(button(page, name)).toBeFocused();
    }
    // None of the three attempts, one on the card and two on the product page, may reach the cart.
    expect(shop.requests('/items')).toEqual([]);
  });
}

test('the connection drops on the payment page: the cart survives, and is paid once', async ({
  page,
  shop,
  context,
}) => {
  await openAs(page, shop, maria, '/produto/701000');
  await press(page, 'Comprar');
  await chooseDelivery(page);
  // The notice has to appear before the connection returns, or the drop might go unnoticed. The
  // prices and the item must then come back without a reload.
  await context.setOffline(true);
  await expect(page.getByText('Sem conexão!')).toBeVisible();
  await expectAccessible(page);
  await context.setOffline(false);
  await expect(prices(page)).toHaveCount(4);
  await expect(page.getByText(/^1 Mouse Gamer/)).toBeVisible();

  // The order is placed, but no response confirms it before the reload.
  await page.getByRole('radio', { name: /PIX/ }).click();
  // Both faults must be set before paying. The first lets the payment go through but drops its
  // answer; the second fails the next three order lookups. After the reload the page must find the
  // existing order, so the count has to stay at 1 to the end.
  shop.fault('/gatewayCallback/', { loseAnswer: true });
  shop.fault('oms/pvt/orders', { status: 503, times: 3 });
  await press(page, 'Finalizar compra');
  await expect.poll(() => shop.state.purchases.placed.length).toBe(1);
  await shop.settled();
  await page.reload();
  await expect(success(page)).toBeVisible();
  await press(page, 'Fechar');
  await page.goto('/carrinho');
  await expect(page.getByText('Carrinho vazio')).toBeVisible();
  expect(shop.state.purchases.placed).toHaveLength(1);
});

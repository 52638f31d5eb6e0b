/*
 * Follows orders from purchase to delivery, checks whose order an address may open, and walks a
 * guest through login, order details and back to the list. Deliveries are made in the sandbox, and
 * the inbox, card and timeline then have to agree with it. The shop's recorded requests show what
 * the page did not ask for, such as another customer's order or a second copy of the list.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { customers } from '../sandbox/customers/data/customers.ts';
import { deliverOrder } from '../sandbox/orders/orderSteps.ts';
import { expectAccessible, expectAnnounced, expectFocusInDialog } from './accessibility.ts';
import { expect, logIn, openAs, test } from './shopper.ts';
import { orderTimeline, payByPix } from './steps/shopping.ts';
import { pressBack } from './steps/controls.ts';

const { step } = test;
const { adult: maria, manyOrders: bruno } = customers;

/**
 * Takes the first match, since several buttons on a page can carry the same name.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).first().click();

test('from purchase to delivery', async ({ page, shop }) => {
  await openAs(page, shop, maria, '/produto/701000');
  await press(page, 'Comprar');
  await payByPix(page);
  const purchase = shop.state.purchases.placed[0]!;
  const card = page.getByTestId(`order-${purchase.orderGroup}-01`);

  await step(
    'the order is listed under the sheet, which is followed by the rating offer',
    async () => {
      await expect(card).toContainText('Status: Aguardando Pagamento');
      // Closing the payment sheet brings up the rating offer, which has to be dismissed before the
      // card below can be used.
      await press(page, 'Fechar');
      await expect(page.getByText('Gostou da sua experiência? Avalie o app!')).toBeVisible();
      await expectFocusInDialog(page);
      await expectAccessible(page);
      await press(page, 'Agora não');
      await card.getByText('Detalhes da Compra').click();
      await expect(orderTimeline(page).last()).toContainText('Previsão de chegada');
      await expect(page.getByRole('button', { name: 'Cancelar o Pedido' })).toBeVisible();
    },
  );

  await step('the inbox, the card and the timeline tell of the delivery', async () => {
    const inbox = page.getByRole('button', { name: /^Notificações/ });
    await expect(inbox).toContainText('1');
    // Only the sandbox changes here. The page is not reloaded afterwards, so its own navigation
    // must bring the new status to all three places.
    deliverOrder(purchase);
    await inbox.click();
    await expect(page.getByTestId('order-notification')).toContainText('Pedido entregue');
    await press(page, 'Mais');
    await page.getByText('Meus pedidos').click();
    await expect(card).toContainText('Status: Pedido Entregue');
    await card.getByText('Detalhes da Compra').click();
    await expect(orderTimeline(page).last()).toContainText('Pedido Entregue');
  });

  await step('the delivered product can be reviewed', async () => {
    await pressBack(page);
    await press(page, 'Avaliar Produto');
    await expect(page.getByText('Avaliar produto', { exact: true })).toBeVisible();
    // The latest review request must name the product that was bought.
    expect(shop.requests('/review/').at(-1)!.route).toContain('701000');
  });
});

test('a typed address opens only the customer’s own order', async ({ page, shop }) => {
  const oldest = 'v90000000nrvs-01';
  await openAs(page, shop, maria, `/pedidos/${oldest}`);
  await expect(page.getByText('Não encontramos este pedido na sua conta.')).toBeVisible();
  // The order must not even be requested for a customer who does not own it. The same address then
  // works for its owner, which proves that the order exists.
  expect(shop.requests(`oms/pvt/orders/${oldest}`)).toEqual([]);

  await openAs(page, shop, bruno, `/pedidos/${oldest}`);
  await expect(orderTimeline(page).last()).toContainText('Pedido Entregue');
});

test('a guest logs in to see the orders, copies a tracking code, saves an invoice and returns to the same place in the list', async ({
  page,
  shop,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await page.goto('/pedidos');
  await step('leaving the login screen does not open it again', async () => {
    await expect(page.getByRole('heading', { name: 'Identificação' })).toBeVisible();
    // Going back must end on the orders page with its login link, and not be sent straight to the
    // login again.
    await pressBack(page);
    await page.getByText('Faça login clicando aqui').click();
  });
  await logIn(page, bruno);
  await expect(page.getByText('Status: Aguardando Pagamento')).toBeVisible();
  await expectAccessible(page);

  const list = page.getByTestId('order-list');
  const offset = () => list.evaluate((element) => element.scrollTop);
  const orderId = 'v90000008nrvs-01';
  const card = page.getByTestId(`order-${orderId}`);
  await page.mouse.move(180, 400);
  // Wheels down until the card is there and shows its status. The limit of 500 ms leaves a moment
  // for more orders to load before the next scroll.
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(card).toContainText('Pedido Entregue', { timeout: 500 });
  }).toPass();
  // A click scrolls its target into view by itself. Doing that beforehand keeps the measured
  // offset equal to the one at the moment of leaving.
  await card.getByText('Detalhes da Compra').scrollIntoViewIfNeeded();
  await shop.settled();
  const offsetBefore = await offset();
  // Rules out a list that hardly moved, for which returning to the top would look almost right.
  expect(offsetBefore).toBeGreaterThan(500);
  await card.getByText('Detalhes da Compra').click();

  // The array fixes both the order and the number of the steps.
  await expect(orderTimeline(page)).toHaveText([
    /Pedido Realizado/,
    /Aguardando Pagamento/,
    /Pagamento Aprovado/,
    /Preparando Pedido/,
    /Nota Fiscal Emitida/,
    /Pedido Enviado/,
    /Pedido Entregue/,
  ]);
  await expect(page.getByText('Visa - **** **** **** 1111')).toBeVisible();
  await expectAccessible(page);
  await press(page, 'copiar');
  await expectAnnounced(page, 'Código copiado com sucesso!');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/^NV\d{9}BR$/);

  // The wait starts together with the click; started afterwards, it could miss the event.
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    press(page, 'Abrir Nota Fiscal'),
  ]);
  expect(download.suggestedFilename()).toBe(`norv-notafiscal-${orderId}.pdf`);
  // Latin-1 maps every byte to one character, so the text can be searched for in a binary file.
  expect(await readFile(await download.path(), 'latin1')).toContain(`Pedido ${orderId}`);

  await page.getByText('Voltar para lista de compras').click();
  await expect(page).toHaveURL('/pedidos');
  await shop.settled();
  expect(await offset()).toBe(offsetBefore);
  // A single request for the whole visit shows that the list was kept and not loaded anew.
  expect(shop.requests('GET /admin/orders/')).toHaveLength(1);

  await step('the customer service returns to this order', async () => {
    await card.getByText('Detalhes da Compra').click();
    await press(page, 'Falar com a Norv');
    await expect(page).toHaveURL('/ajuda');
    // Back must lead to the order that the customer came from, not to the list.
    await pressBack(page);
    await expect(page).toHaveURL(`/pedidos/${orderId}`);
  });
});

/*
 * Follows two customers through their inbox, one with order notifications and one with messages.
 * Both tests compare what the page shows with the state of the sandbox, which they also change
 * behind the page's back. Held and failing responses put the answers in an order that would expose
 * a list that is overwritten or a selection that is lost.
 */
import { customers } from '../sandbox/customers/data/customers.ts';
import { formerPurchases } from '../sandbox/orders/formerPurchases.ts';
import { deliverOrder } from '../sandbox/orders/orderSteps.ts';
import { expectAccessible } from './accessibility.ts';
import { expect, openAs, test } from './shopper.ts';
import { pressBack } from './steps/controls.ts';

const { adult: maria, manyOrders: bruno } = customers;

test('a customer reads an order’s notification, sees it delivered and opens the order', async ({
  page,
  shop,
}) => {
  const purchase = formerPurchases(shop.state).at(-1)!;
  const orderId = `${purchase.orderGroup}-01`;
  const row = page.getByTestId('order-notification').filter({ hasText: orderId });
  const badge = page.getByTestId('tab-badge-notificationsStack');
  const press = (name: string | RegExp) => page.getByRole('button', { name }).click();

  await openAs(page, shop, bruno, '/notificacoes');
  await expect(row).toContainText('Aguardando a confirmação do pagamento');
  await expectAccessible(page);
  // Later counts are relative to this one. Starting from 4, reading gives 3, the delivery 4 again,
  // and opening the order 3.
  const unread = Number(await badge.textContent());

  await row.getByRole('heading').click();
  await expect(row).toContainText('Pedido Realizado');
  await expect(badge).toHaveText(String(unread - 1));
  // Opening the row marks every entry of the purchase's feed as read, although the badge falls by
  // just one.
  await expect.poll(() => shop.state.readNotifications.size).toBe(purchase.feed.length);

  // This changes only the sandbox; the page learns of it through the refresh below.
  deliverOrder(purchase);
  await press('Atualizar');
  await expect(row).toContainText('Pedido entregue com sucesso');
  await expect(badge).toHaveText(String(unread));

  await row.getByRole('link').click();
  await expect(page).toHaveURL(`/pedidos/${orderId}`);
  await expect(badge).toHaveText(String(unread - 1));
  await pressBack(page);
  await expect(page).toHaveURL('/notificacoes');

  await press(/^Carrinho/);
  await expect(page).toHaveURL('/carrinho');
  await pressBack(page);
  await expect(page).toHaveURL('/notificacoes');
});

test('a customer reads a message, removes one by swiping and deletes the rest at once', async ({
  page,
  shop,
}) => {
  // Filters anew on each call, so it also reflects removals.
  const own = () => shop.state.messages.filter(({ user }) => user === maria.email);
  const message = (text: string) => page.getByRole('link').filter({ hasText: text });
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  // The journey fails on the page error if any of this runs.
  const run = 'throw new Error()';
  // The id holds characters that would change the path and query of an address unless they are
  // encoded. `Object.assign` returns the message itself, so the markup is appended to its stored
  // content.
  Object.assign(own()[0]!, { id: '../1?x' }).content +=
    `<script>${run}</script><img src="x" onerror="${run}">`;

  await openAs(page, shop, maria, '/mensagens');
  await message('Semana do Notebook').click();
  await expect(page.getByText('Voltar para lista de mensagens')).toBeVisible();
  await expectAccessible(page);
  await expect.poll(() => own()[0]!.read).toBe(true);
  await page.getByText('Voltar para lista de mensagens').click();
  await expect(message('Semana do Notebook').getByLabel('Lida')).toBeVisible();
  await expectAccessible(page);

  // Keeps the refreshed list waiting, so that it can arrive after the removal.
  const list = shop.hold('GET /admin/messages/user/');
  await press('Atualizar');
  await list.arrived;
  await message('pontos NorvClub').hover();
  const { y } = (await message('pontos NorvClub').boundingBox())!;
  await page.mouse.down();
  // Intermediate moves make this a drag; a single jump might not register as a swipe.
  await page.mouse.move(20, y + 60, { steps: 8 });
  await page.mouse.up();
  // The message must vanish while this request is still unanswered.
  const removal = shop.hold('/delete');
  // The second tap must not open the next message.
  await page.getByRole('button', { name: 'Remover', exact: true }).dblclick();
  await expect(message('pontos NorvClub')).toHaveCount(0);
  await removal.arrived;
  removal.release();
  // The list that was requested before the removal still has the message.
  list.release();
  // Gives the late list time to take effect; otherwise the next check could pass too early.
  await shop.settled();
  await expect(message('pontos NorvClub')).toHaveCount(0);

  await press('Marcar todas');
  shop.fault('deleteMany', { status: 500, times: 1 });
  await press('Excluir');
  await shop.settled();
  // Both messages stay ticked after the failure, so the second attempt needs no new selection.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(2);
  await press('Excluir');
  await expect(page.getByText('Nenhuma mensagem para exibir :/')).toBeVisible();
  expect(own()).toEqual([]);

  await pressBack(page);
  await expect(page).toHaveURL('/menu');
});

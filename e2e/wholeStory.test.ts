/*
 * Follows two customers on one browser page: Lia signs up, buys, complains, writes a review and
 * logs out, then Carla logs in. Lia's steps leave personal data behind, and a list of its traces
 * is made just before her logout. From then on the page, its storage and the new requests are
 * searched for those traces. The steps share the page, the purchase and the sandbox's state, so
 * each relies on the ones before it.
 */
import type { Page } from '@playwright/test';
import { customers, digits, newcomer } from '../sandbox/customers/data/customers.ts';
import { advanceOrder, deliverOrder } from '../sandbox/orders/orderSteps.ts';
import { expectAccessible } from './accessibility.ts';
import { expect, logIn, test } from './shopper.ts';
import { button, field, press, pressBack } from './steps/controls.ts';
import { addFirstAddress, orderTimeline, payByPix, search } from './steps/shopping.ts';
import { EMAIL, PASSWORD, signUp } from './steps/signUp.ts';
import { chooseSubject } from './steps/tickets.ts';

const { step } = test;
const { noOrders: carla } = customers;
const NOTEBOOK = '103000';
const COMPLAINT = 'A caixa veio sem o manual.';
/**
 * This search counts as a trace of Lia and must be gone after her logout, while the notebook's
 * name may stay.
 */
const LAST_SEARCH = 'mouse gamer';
const REVIEW = 'Leve, rápido e silencioso.';

const sees = (page: Page, text: string | RegExp) =>
  expect(page.getByText(text).filter({ visible: true }).last()).toBeVisible();

async function openFromMenu(page: Page, name: string) {
  await press(page, 'Mais');
  await page.getByRole('link', { name, exact: true }).click();
}

/** Everything that the page holds: covered screens, typed values and the browser's storage. */
const contentOf = (page: Page) =>
  page.evaluate(() => [
    document.body.textContent,
    ...Array.from(
      document.querySelectorAll('input, textarea'),
      (input) => (input as HTMLInputElement).value,
    ),
    { ...localStorage },
    { ...sessionStorage },
    document.cookie,
  ]);

test('a customer’s whole story, of which the next customer finds nothing', async ({
  page,
  shop,
}) => {
  // Triples the time limit, as the whole story runs as a single test.
  test.slow();
  const sent = (route: string) => shop.requests(route).map(({ body }) => JSON.parse(body));
  const { productName } = shop.state.catalogue.byIds([NOTEBOOK])[0]!;
  // The name is matched by its beginning, so whatever follows it does not matter. A locator
  // searches anew at each use, which lets it serve both customers.
  const inbox = button(page, /^Notificações/);
  await page.goto('/');

  await step('Lia signs up', async () => {
    await press(page, 'Mais');
    await press(page, 'Fazer login');
    await signUp(page);
    await sees(page, 'Seus pontos: 500');
    await expectAccessible(page);
    expect(sent('POST /proxy/api/dataentities/CL')).toMatchObject([
      { email: EMAIL, document: digits(newcomer.cpf) },
    ]);
  });

  await step('finds a notebook and keeps it as a favourite', async () => {
    await press(page, 'Início');
    await search(page, productName);
    await press(page, `Favoritar ${productName}`);
    await page.getByRole('link').filter({ hasText: productName }).first().click();
    await expect(page).toHaveURL(new RegExp(`/produto/${NOTEBOOK}$`));
  });

  await step('reads its reviews', async () => {
    await page.getByRole('link', { name: 'Ver todas as avaliações' }).click();
    await expect(button(page, /Ordenar/)).toBeVisible();
    await expect(page.getByRole('article').first()).toContainText('há 5 horas');
    await pressBack(page);
  });

  await step('adds an address and pays', async () => {
    await press(page, 'Comprar');
    await addFirstAddress(page, 'Lia Rocha');
    await payByPix(page);
    await press(page, 'Fechar');
    await sees(page, 'Gostou da sua experiência? Avalie o app!');
    await press(page, 'Agora não');
    // Matching the array demands exactly one purchase, but arrayContaining lets the cart hold
    // other items beside the notebook.
    expect(shop.state.purchases.placed).toMatchObject([
      {
        buyer: { email: EMAIL },
        form: {
          shippingData: { address: { postalCode: '01310100', number: '1000' } },
          items: expect.arrayContaining([expect.objectContaining({ productId: NOTEBOOK })]),
        },
      },
    ]);
  });
  // The purchase exists only after the payment step, so it cannot be read any earlier. The steps
  // below use it to move the order along and to find it by its id.
  const purchase = shop.state.purchases.placed[0]!;
  const orderId = `${purchase.orderGroup}-01`;

  await step('is notified of the approved payment', async () => {
    await expect(inbox).toContainText('1');
    advanceOrder(purchase);
    await inbox.click();
    const notification = page.getByTestId('order-notification');
    await expect(notification).toContainText(/pagamento.*aprovado/i);
    await notification.getByRole('link').click();
    await expect(page).toHaveURL(`/pedidos/${orderId}`);
  });

  await step('follows the order to its delivery', async () => {
    await expect(orderTimeline(page).last()).toContainText('Previsão de chegada');
    // The sandbox changes the order behind the page's back. Going through the list and opening the
    // order again must show the new state.
    deliverOrder(purchase);
    await openFromMenu(page, 'Meus pedidos');
    await sees(page, 'Status: Pedido Entregue');
    await page.getByText('Detalhes da Compra').click();
    await expect(orderTimeline(page).last()).toContainText('Pedido Entregue');
  });

  await step('opens a ticket about it', async () => {
    await press(page, 'Falar com a Norv');
    await press(page, 'Já comprei e preciso de ajuda');
    await press(page, /Abrir protocolo/);
    await press(page, 'Abrir novo protocolo');
    await chooseSubject(page, 'Garantia');
    await press(page, /Selecione um pedido/);
    await press(page, new RegExp(orderId));
    await page.getByLabel('Descrição').fill(COMPLAINT);
    await press(page, 'Enviar solicitação');
    await press(page, 'Ver detalhes');
    await expect(button(page, 'Conversar com atendente')).toBeVisible();
    expect(sent('POST /portal/prod/no-auth/ms-ticket/v1/tickets/faleconosco')).toMatchObject([
      { name: 'Lia Rocha', email: EMAIL, order_id: orderId, message: COMPLAINT },
    ]);
  });

  await step('reviews the notebook', async () => {
    await openFromMenu(page, 'Meus pedidos');
    await press(page, 'Avaliar Produto');
    await press(page, 'Avaliar produto');
    await page.getByRole('radio', { name: '5 estrelas' }).click();
    await field(page, 'Escreva sua avaliação').fill(REVIEW);
    await press(page, 'Enviar avaliação');
    await expect(page.getByRole('article').filter({ hasText: REVIEW })).toBeVisible();
    expect(sent('review/insert')).toMatchObject([
      { Rating: 5, Review: REVIEW, User: { Email: EMAIL }, Product: { ProductId: NOTEBOOK } },
    ]);
  });

  await step('redeems her welcome points', async () => {
    await press(page, 'Mais');
    await press(page, 'Ver mais');
    await press(page, /Por 499 pontos.*RESGATAR/);
    await press(page, 'Confirmar');
    await press(page, 'ENTENDI');
    await press(page, 'Mais');
    // The points go from 500 to 500 − 499 = 1. The anchors keep a balance such as 100 from
    // matching.
    await sees(page, /^Seus pontos: 1$/);
    expect(shop.requests('/redeem/')).toMatchObject([{ route: expect.stringContaining(EMAIL) }]);
  });

  await step('leaves a mouse in the cart', async () => {
    await openFromMenu(page, 'Categorias');
    await expect(page.getByRole('link', { name: 'Notebooks', exact: true })).toBeVisible();
    await expectAccessible(page);
    await search(page, LAST_SEARCH);
    await press(page, /^Comprar /);
    await page.getByRole('checkbox', { name: /Expressa/ }).click();
    // Lets the cart's requests finish, so that the delivery choice is stored before she leaves the
    // cart.
    await shop.settled();
    await press(page, 'Mais');
  });

  // The token has to be read while Lia is still logged in, as her logout should remove it from the
  // storage.
  const token: string = await page.evaluate(() => sessionStorage['@norvZuvido:token']);
  // Numbers are listed both with and without punctuation, since the page may hold either form. The
  // notebook's name is left out because favourites stay on the device.
  const traces = [
    ...[EMAIL, PASSWORD, token, 'Lia Rocha', '98765-4321', newcomer.cpf, digits(newcomer.cpf)],
    ...['Avenida Paulista', '01310100', '01310-100', purchase.orderGroup, COMPLAINT, LAST_SEARCH],
  ];
  // Turning the content into one JSON text lets the same search serve for nested storage and for
  // logged requests.
  const tracesIn = (content: unknown) =>
    traces.filter((trace) => JSON.stringify(content).includes(trace));
  async function expectNothingOfLia() {
    // A late response could still write Lia's data, so the search waits until the requests are
    // done.
    await shop.settled();
    // A soft expectation records a failure and lets the story go on, so one run can report each
    // screen that still shows a trace.
    expect.soft(tracesIn(await contentOf(page))).toEqual([]);
  }

  await step('logs out', async () => {
    // The search must find something before the logout, or its empty result afterwards would prove
    // nothing.
    expect(tracesIn(await contentOf(page))).not.toEqual([]);
    await press(page, 'Sair da conta');
    await expect(button(page, 'Fazer login')).toBeVisible();
    await expectNothingOfLia();
  });
  // Taken after the logout has settled, so the requests from this position on belong to the time
  // after Lia.
  const requestsOfLia = shop.requests().length;

  await step('Carla logs in and finds nothing of Lia', async () => {
    await press(page, 'Fazer login');
    await logIn(page, carla);
    // Carla sees her own 500 points and not the single one that Lia has left.
    await sees(page, 'Seus pontos: 500');
    await inbox.click();
    await sees(page, 'Nenhuma notificação');
    await press(page, /^Atendimento/);
    await expect(button(page, 'Efetuei uma compra')).toBeVisible();
    await expectNothingOfLia();

    // Each entry is paired with a text that shows when its screen has loaded, so the search for
    // traces does not run on an unfinished page.
    for (const [entry, text] of [
      ['Dados pessoais', carla.record.document],
      ['Endereços', 'Cadastrar Endereço'],
      ['Meus pedidos', 'Sem compras recentes!'],
      ['Mensagens', 'Nenhuma mensagem para exibir :/'],
    ] as const) {
      await openFromMenu(page, entry);
      await sees(page, text);
      await expectNothingOfLia();
    }

    await openFromMenu(page, 'Atendimento ao Cliente');
    await press(page, 'Já comprei e preciso de ajuda');
    await press(page, /Abrir protocolo/);
    await press(page, 'Abrir novo protocolo');
    // The form is filled in from the account, so the name shows whose data it uses.
    await expect(page.getByLabel('Nome completo*')).toHaveValue('Carla Dias');
    await expectNothingOfLia();
  });

  await step('favourites, history and cart items belong to the device, so they stay', async () => {
    await press(page, 'Favoritos');
    await expect(button(page, `Remover ${productName} dos favoritos`)).toBeVisible();
    await expectAccessible(page);
    await press(page, 'Início');
    await press(page, /^Pesquisar/);
    await expect(page.getByRole('button', { name: productName })).toBeVisible();
    await press(page, 'Carrinho, 1 item');
    // The back end's cart still holds Lia's delivery address: it must be neither shown nor sent.
    await sees(page, 'Cadastrar endereço');
    await expectNothingOfLia();
    // Covers what the page sends, which the visible content cannot show: no request since the
    // logout may carry a trace.
    expect(tracesIn(shop.requests().slice(requestsOfLia))).toEqual([]);
  });
});

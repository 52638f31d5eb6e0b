/*
 * Exercises opening and listing support tickets in a browser, with the sandbox shop as the back
 * end. The tests put failures, lost responses and held requests on chosen routes, act on the page,
 * then compare the logged request bodies with what the customer entered. A fault with a count is
 * spent by the first requests that match, so it is set just before the action that should meet it.
 * Between them the tests cover a full ticket with an order and a photo, the paged list, and
 * unclear submissions that must not create a ticket twice.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/createSandbox.ts';
import { customers } from '../sandbox/customers/data/customers.ts';
import { closeTicket } from '../sandbox/tickets/attendant.ts';
import { PHOTO } from '../sandbox/tickets/data/photo.ts';
import { expectAccessible } from './accessibility.ts';
import { expect, logIn, loseResponse, openAs, test } from './shopper.ts';
import { chooseSubject } from './steps/tickets.ts';
import { pressBack } from './steps/controls.ts';

const { manyOrders: bruno, company } = customers;
const CREATE = 'POST /portal/prod/no-auth/ms-ticket/v1/tickets/faleconosco';
/**
 * Matches list requests whatever their page. With page=1 added, a fault meets only the load behind
 * "Carregar mais".
 */
const PAGE = 'ms-ticket-faleconosco/tickets/?';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const bodies = (shop: Sandbox, route: string) =>
  shop.requests(route).map(({ body }) => JSON.parse(body));

test('a customer opens a ticket about an order, after one failed attempt', async ({
  page,
  shop,
  allowConsole,
}) => {
  // The order request that is made to fail below logs this error, so the message is expected here.
  allowConsole(/Erro ao buscar detalhes do pedido/);
  await openAs(page, shop, bruno, '/protocolos/novo');
  const send = button(page, 'Enviar solicitação');
  await expect(page.getByLabel('CPF*')).toHaveValue('173.205.080-52');
  // The digit does not pass for a surname, so the form asks for both names.
  await page.getByLabel('Nome completo*').fill('Bruno 2');
  await expect(page.getByText('Digite nome e sobrenome')).toBeVisible();
  await expectAccessible(page);
  await page.getByLabel('Nome completo*').fill('Bruno Teixeira');
  await chooseSubject(page, 'Garantia');
  await expect(button(page, 'Pedido* Selecione um pedido')).toBeEnabled();
  // A customer who has orders cannot send before choosing one, whereas the company without orders
  // in the last test can.
  await expect(send).toBeDisabled();

  // The notifications inbox reads orders and feeds too, right after the session has started.
  await shop.settled();
  // Marks a place in the log, so that the feeds counted below are only those requested from here
  // on.
  const before = shop.requests().length;
  const failing = 'pvt/orders/v90000012nrvs-01';
  // The fault lasts for one request: order v90000012nrvs-01 first shows without its details, and a
  // later attempt can succeed.
  shop.fault(failing, { status: 500, times: 1 });
  await button(page, 'Selecione um pedido').click();
  const order = button(page, /v90000008nrvs-01/);
  await expect(order).toContainText(/Pedido Entregue.*Nº da nota fiscal.*1x/);
  await expectAccessible(page);
  // The two latest requests for the same order list differ in their cookies: the earlier one is
  // sent without any, while the picker's carries the login cookie.
  const [check, picker] = shop.requests(`GET /admin/orders/${bruno.email}?page=1`).slice(-2);
  expect(check!.headers.cookie).toBeUndefined();
  expect(picker!.headers.cookie).toContain('VtexIdclientAutCookie_duvozuredare=');
  const routes = shop.requests().map(({ route }) => route);
  // Just two orders have their feed requested. The routes are sorted because requests made side by
  // side may be logged in either order.
  expect(
    routes
      .slice(before)
      .filter((route) => route.includes('/feed/'))
      .sort(),
  ).toEqual(['GET /admin/feed/v90000010nrvs-01', 'GET /admin/feed/v90000011nrvs-01']);
  await expect(button(page, /v90000012nrvs-01/)).not.toContainText('1x');
  await button(page, 'Carregar mais').click();
  // Loading more also repeats the failed details request, so the quantity now appears.
  await expect(button(page, /v90000012nrvs-01/)).toContainText('1x');
  await order.click();
  await expect(button(page, 'N°v90000008nrvs-01')).toBeVisible();

  await page.getByLabel('Descrição').fill('A tela pisca.');
  // Enter must end the editing of the description, not only add a line to it.
  await page.keyboard.press('Enter');
  await expect(page.getByLabel('Descrição')).not.toBeFocused();
  // These 1001 characters are refused as a whole: the request checked below still carries "A tela
  // pisca." and not a shortened run of x.
  await page.getByLabel('Descrição').fill('x'.repeat(1001));
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Selecionar arquivos').click();
  const mimeType = 'image/jpeg';
  // The limit of 2 MB is 2 × 1024 × 1024 = 2,097,152 bytes, and one byte more crosses it. Two such
  // files raise two alerts, one after the other.
  const buffer = Buffer.alloc(2 * 1024 * 1024 + 1);
  await (
    await chooser
  ).setFiles([
    { name: 'enorme.jpg', mimeType, buffer },
    { name: 'imensa.jpg', mimeType, buffer },
    { name: 'foto-da-tela-piscando.jpg', mimeType, buffer: Buffer.from(PHOTO, 'base64') },
  ]);
  await expect(page.getByText('Arquivo "enorme.jpg" é muito grande, limite é 2MB')).toBeVisible();
  // The second click must not close the next alert unread.
  await button(page, /^OK$/).dblclick();
  await expect(page.getByText('Arquivo "imensa.jpg" é muito grande, limite é 2MB')).toBeVisible();
  await button(page, /^OK$/).click();
  await send.scrollIntoViewIfNeeded();
  await expectAccessible(page);

  shop.fault(CREATE, { status: 500, times: 1 });
  // The second click meets the waiting view, where it would select the page's text.
  await send.dblclick();
  await expect(page.getByText('Por favor, tente novamente')).toBeVisible();
  // An empty selection shows that the second click did nothing to the view that replaced the form.
  expect(await page.evaluate(() => String(getSelection()))).toBe('');
  await expectAccessible(page);
  // Back leads from the failure to the form, which must still hold all the answers, as the ticket
  // is sent again without retyping.
  await pressBack(page);
  await send.click();
  await expect(page.getByText('Protocolo aberto')).toBeVisible();
  await expectAccessible(page);
  // The failed attempt and the retry must be the same request. A third one, had the double click
  // sent it, would make these two differ from the real pair or go unseen, so the list after the
  // story also matters.
  const [first, second] = bodies(shop, CREATE);
  expect(second).toEqual(first);
  // Comparing entries also checks the order of the keys, which toEqual ignores in plain objects.
  // The CPF is sent as bare digits, and the file name keeps its last 15 characters:
  // "foto-da-tela-piscando.jpg" becomes "la-piscando.jpg".
  expect(Object.entries(second)).toEqual(
    Object.entries({
      name: 'Bruno Teixeira',
      email: bruno.email,
      phone: '(11) 90000-0000',
      document: '17320508052',
      order_id: 'v90000008nrvs-01',
      subject: ['Garantia'],
      message: 'A tela pisca.',
      attachments: [{ name: 'la-piscando.jpg', content: PHOTO }],
      marketplace: 'NORV_STORE',
      channel: 'FALE_CONOSCO_APP',
      business_type: 'B2C',
      purchase_type: null,
      recaptchatoken: expect.stringContaining('captcha'),
    }),
  );
  // Nothing on the page shows when this request has been made, so the log is polled until it
  // appears.
  await expect
    .poll(() => bodies(shop, 'POST /admin/super-app/protocols'))
    .toEqual([{ protocolId: '123', email: bruno.email, fcm: '' }]);

  // This session was restored without a password, so the ticket back end needs a login.
  await button(page, 'Ver detalhes').click();
  await button(page, 'Fazer login').click();
  await logIn(page, bruno);
  // The back end may not find a new ticket at once.
  shop.fault('GET /portal/prod/auth/ms-ticket-faleconosco/tickets/123', { status: 404, times: 2 });
  // The two 404 replies are spent by the page's own repeated attempts, as the test clicks only
  // once.
  await button(page, 'Ver detalhes').click();
  await expect(
    page.getByRole('heading', { name: 'Detalhes do protocolo', level: 1 }),
  ).toBeVisible();
  // The heading could show before any data arrives, so the log must confirm that the ticket was
  // requested.
  expect(shop.requests('faleconosco/tickets/123').length).toBeGreaterThan(0);
  expect(await page.evaluate(() => sessionStorage['@norvZuvido:protocols'])).toBeTruthy();

  // The way back runs from the details to the confirmation and then to the list, where the new
  // ticket comes first.
  await pressBack(page);
  await expect(page.getByText('Protocolo aberto')).toBeVisible();
  await pressBack(page);
  await expect(page.getByRole('article').first()).toContainText(/Garantia.*123.*Aberto/);
});

test('the ticket list pages, survives failures and reloads, and marks a changed ticket', async ({
  page,
  shop,
}) => {
  // The home's stack is not mounted yet when the menu is opened by its address.
  await openAs(page, shop, bruno, '/menu');
  await page.getByRole('link', { name: 'Atendimento ao Cliente' }).click();
  await pressBack(page);
  await expect(page).toHaveURL('/menu');
  await page.getByRole('link', { name: 'Atendimento ao Cliente' }).click();
  await expect(button(page, 'Suporte técnico')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Já comprei e preciso de ajuda').click();
  await expect(page.getByRole('heading', { name: 'Ajuda para comprar' })).not.toBeInViewport();
  await expect(button(page, 'Abrir protocolo')).toBeInViewport();
  await expectAccessible(page);
  await button(page, 'Abrir protocolo').click();
  await expect(button(page, 'Fazer login')).toBeVisible();
  // Before the login there must be no count of tickets, not even of zero.
  await expect(page.getByText('Encontramos')).toBeHidden();
  await expectAccessible(page);

  await button(page, 'Fazer login').click();
  await logIn(page, bruno);
  const cards = page.getByRole('article');
  await expect(page.getByText('Encontramos 10 protocolos de atendimento')).toBeVisible();
  // Only the second page fails, and the same button must then serve as the retry.
  shop.fault(`${PAGE}page=1`, { status: 500, times: 1 });
  await button(page, 'Carregar mais').click();
  const failure = page.getByText('Não foi possível carregar os protocolos. Tente novamente.');
  await expect(failure).toBeVisible();
  await button(page, 'Carregar mais').click();
  // The first page brought 10 tickets and the second adds 3. With all 13 shown, there is nothing
  // more to load.
  await expect(cards).toHaveCount(13);
  await expect(button(page, 'Carregar mais')).toBeHidden();

  // After a reload the stored token serves until it expires.
  shop.fault(PAGE, { status: 200, body: '<html>', times: 1 });
  // The faulty reply has status 200 but holds HTML, so the page must judge the content too and
  // report a failure instead of an empty list.
  await page.reload();
  await expect(failure).toBeVisible();
  await expect(page.getByText('Encontramos')).toBeHidden();
  await expectAccessible(page);
  await button(page, 'Tentar novamente').click();
  // The reload starts again from the first page, hence 10 cards and not 13.
  await expect(cards).toHaveCount(10);

  closeTicket(shop.state, 113);
  // With its ticket session expired, the reloaded page has to ask for a login again. The ticket
  // was closed just before, so the next list differs from the one already seen.
  shop.state.ticketSessions.expire();
  await page.reload();
  await button(page, 'Fazer login').click();
  await logIn(page, bruno);
  // The closed ticket moves to the top and carries the mark of a changed status.
  await expect(cards.first()).toContainText(/113Status atualizado.*Fechado/);
  await expectAccessible(page);
  await cards.first().getByRole('button').click();
  await expect(
    page.getByRole('heading', { name: 'Detalhes do protocolo', level: 1 }),
  ).toBeVisible();
  // Opening the ticket counts as having seen the change, so the mark is gone on return.
  await page.goBack();
  await expect(cards.first()).not.toContainText('Status atualizado');
});

test('a company without orders gets its prefill from the list and sees its new ticket', async ({
  page,
  shop,
}) => {
  // An init script runs in every frame before the page's own scripts. The check limits it to the
  // top window, and the flag is in storage by the time the app first reads it.
  await page.addInitScript(() => window === window.top && (localStorage.seenCorporateModal = true));
  await page.goto('/protocolos');
  await page.getByText('Faça login clicando aqui').click();
  await logIn(page, company);
  await expect(page.getByText('Encontramos 1 protocolo de atendimento')).toBeVisible();
  await button(page, 'Abrir novo protocolo').click();
  await expect(page.getByLabel('CNPJ*')).toHaveValue('10293847000165');
  await expect(button(page, 'Nenhum pedido disponível')).toBeDisabled();
  await chooseSubject(page, 'Nota Fiscal');
  // The ticket is created but the page never gets the reply. It must find the ticket in the list
  // and confirm it, without a second creation request.
  await loseResponse(page, '**/tickets/faleconosco');
  await button(page, 'Enviar solicitação').click();
  await expect(page.getByText('Protocolo aberto')).toBeVisible();
  expect(bodies(shop, CREATE)).toMatchObject([
    { order_id: '', business_type: 'B2B', purchase_type: 'Uso próprio' },
  ]);
  await pressBack(page);
  await expect(page.getByText('Encontramos 2 protocolos de atendimento')).toBeVisible();

  // She leaves after a lost response that could not be checked, and fills in the same ticket again.
  await button(page, 'Abrir novo protocolo').click();
  await chooseSubject(page, 'Garantia');
  await loseResponse(page, '**/tickets/faleconosco');
  // Without a count this fault stays on until the empty one below clears it, so the page cannot
  // check the list and has to tell the customer to look for herself.
  shop.fault(PAGE, { status: 500 });
  await button(page, 'Enviar solicitação').click();
  await expect(page.getByText('Confira seus protocolos antes de tentar novamente')).toBeVisible();
  shop.fault(PAGE, {});
  await pressBack(page);
  await button(page, 'Garantia').waitFor();
  await pressBack(page);
  await button(page, 'Abrir novo protocolo').click();
  await chooseSubject(page, 'Garantia');
  await button(page, 'Enviar solicitação').click();
  await expect(page.getByText('Protocolo aberto')).toBeVisible();
  // Two creation requests for three submissions: the repeated "Garantia" ticket is recognised as
  // the one already made, so the list grows from 2 to 3 and not to 4.
  expect(bodies(shop, CREATE)).toHaveLength(2);
  await pressBack(page);
  await expect(page.getByText('Encontramos 3 protocolos de atendimento')).toBeVisible();

  // A second ticket with the same content that fails is not taken for the first.
  await button(page, 'Abrir novo protocolo').click();
  await chooseSubject(page, 'Nota Fiscal');
  // The very first ticket had this subject too. As this attempt really fails, finding that older
  // ticket must not turn the failure into a success.
  shop.fault(CREATE, { status: 500, times: 1 });
  await button(page, 'Enviar solicitação').click();
  await expect(page.getByText('Por favor, tente novamente')).toBeVisible();
  await pressBack(page);

  // The customer goes back to the list while the next ticket is being sent.
  await button(page, 'Nota Fiscal').click();
  await button(page, 'Troca').click();
  await expect(page.getByText('Escolha um assunto')).toBeHidden();
  // Held at the request, the ticket does not exist yet when the list reloads. The list must
  // therefore be refreshed after the release to go from 3 to 4.
  const creation = shop.hold(CREATE, { at: 'request' });
  await button(page, 'Enviar solicitação').click();
  await creation.arrived;
  // The wait is set up before going back, or the response to the list's reload could be missed.
  const reloaded = page.waitForResponse(/per_page=10/);
  await pressBack(page);
  await reloaded;
  creation.release();
  await page.getByRole('dialog', { name: 'Protocolo aberto' }).getByRole('button').click();
  await expect(page.getByText('Encontramos 4 protocolos de atendimento')).toBeVisible();

  // Or she opens another tab, and stays there.
  await button(page, 'Abrir novo protocolo').click();
  await chooseSubject(page, 'Entrega/Rastreio');
  const next = shop.hold(CREATE);
  await button(page, 'Enviar solicitação').click();
  await next.arrived;
  await button(page, 'Favoritos').click();
  next.release();
  await expect(page.getByRole('dialog', { name: 'Protocolo aberto' })).toBeVisible();
  // The confirmation appears over the tab that she chose and must not take her away from it.
  await expect(page).toHaveURL('/favoritos');
});

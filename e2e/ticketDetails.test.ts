/*
 * Drives the ticket screens in a browser, while the tests change the sandbox's state directly and
 * read back its log of requests. All three tests sign in as the same customer, either from a
 * stored session followed by a login or straight through the login form. The two that rate a
 * ticket first close it in the sandbox, as an attendant would, and the order of those steps
 * matters.
 */
import { customers } from '../sandbox/customers/data/customers.ts';
import { closeTicket } from '../sandbox/tickets/attendant.ts';
import { PHOTO } from '../sandbox/tickets/data/photo.ts';
import { expectAccessible } from './accessibility.ts';
import { expect, logIn, loseResponse, openAs, test } from './shopper.ts';

const bruno = customers.manyOrders;

test('a customer logs in for a ticket, opens its files, answers and rates it', async ({
  page,
  shop,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  // A stored session holds no password, so the ticket back end needs a new login.
  await openAs(page, shop, bruno, '/protocolos/113');
  await button('Fazer login').click();
  await logIn(page, bruno);
  await expect(page.getByText('v90000000nrvs-01')).toBeVisible();
  await expectAccessible(page);

  await button('produto.jpg').click();
  // An image keeps a naturalWidth of 0 until it has loaded, so this proves that the picture
  // arrived and not only that the dialog has an img element.
  await expect(page.getByRole('dialog').locator('img')).not.toHaveJSProperty('naturalWidth', 0);
  await page.keyboard.press('Escape');
  await button('postagem.pdf').click();
  // The wait starts before the click, because an event that fires earlier would be missed. The
  // file chooser below is awaited the same way.
  const download = page.waitForEvent('download');
  await button('Baixar PDF').click();
  expect((await download).suggestedFilename()).toBe('postagem.pdf');
  await button('Fechar').click();

  await button('Conversar com atendente').click();
  await expect(page).toHaveURL('/protocolos/113/mensagens');
  const chooser = page.waitForEvent('filechooser');
  await button('Anexar imagem').click();
  const buffer = Buffer.from(PHOTO, 'base64');
  await (await chooser).setFiles({ name: 'tela.jpg', mimeType: 'image/jpeg', buffer });
  await expect(page.getByText('Arquivo selecionado: tela.jpg')).toBeVisible();
  await page.getByRole('textbox', { name: 'Envie uma mensagem' }).fill('Postei hoje.');
  await loseResponse(page, '**/send-answer');
  await page.keyboard.press('Enter');
  await expect(page.getByTestId('ticket-message').getByText('Postei hoje.')).toBeInViewport();
  // Matching an array also checks its length: the image went out in a request of its own, then the
  // text exactly once, although a response was lost.
  expect(shop.requests('send-answer').map(({ body }) => JSON.parse(body))).toMatchObject([
    { attachments: [{ name: 'tela.jpg', content: PHOTO }] },
    { message: 'Postei hoje.' },
  ]);
  await expectAccessible(page);

  // The ticket closes while its messages are on screen, and the rating is then asked for from the
  // details page.
  closeTicket(shop.state, 113);
  await page.goBack();
  await button('Avaliar atendimento').click();
  await page.getByRole('radio', { name: 'Sim' }).click();
  await page.getByRole('radio', { name: '4 estrelas' }).click();
  await page.getByRole('textbox', { name: /comentário/ }).fill('Resolveram rápido.');
  await expectAccessible(page);
  // The dialog's submit button has the same name as the button that opened it, so the lookup is
  // limited to the dialog.
  await page.getByRole('dialog').getByRole('button', { name: 'Avaliar atendimento' }).click();
  await page.getByRole('dialog', { name: 'Avaliação Enviada' }).getByLabel('Fechar').click();

  // A reload drops what the page held in memory, so the rating must have been saved. A rated
  // ticket offers no second rating.
  await page.reload();
  await expect(page.getByRole('img', { name: '4 de 5 estrelas' })).toBeVisible();
  await expect(page.getByText('Resolveram rápido.')).toBeVisible();
  await expect(button('Avaliar atendimento')).toBeHidden();
});

test('the home tab shows its own address after dialogs that were open over one another', async ({
  page,
  shop,
}) => {
  closeTicket(shop.state, 113);
  // Logging in by the form gives this session a password, so no further login interrupts the way
  // to the ticket.
  await page.goto('/entrar');
  await logIn(page, bruno);
  await expect(page).toHaveURL('/');
  const tab = (name: string) => page.getByRole('navigation').getByText(name, { exact: true });
  await tab('Mais').click();
  await page.getByText('Atendimento ao Cliente', { exact: true }).click();
  await page.getByRole('button', { name: 'Já comprei e preciso de ajuda' }).click();
  await page.getByRole('button', { name: 'Abrir protocolo' }).click();
  await page.getByText('Detalhes do protocolo').first().click();
  await page.getByRole('button', { name: 'Avaliar atendimento' }).click();
  // No star is chosen, so the answer is an alert on top of the rating dialog, which gives the two
  // stacked dialogs that this test is about.
  await page.getByRole('dialog').getByRole('button', { name: 'Avaliar atendimento' }).click();
  const ok = page.getByRole('button', { name: 'OK', exact: true });
  await ok.click();
  // Until the alert has faded out, Escape goes to it and is ignored.
  await expect(ok).toHaveCount(0);
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Visualizar histórico' }).click();
  await expect(page).toHaveURL('/protocolos/113/mensagens');
  // The home tab must lead to its own address, not to one left in the history by the dialogs or
  // the messages page.
  await tab('Início').click();
  await expect(page).toHaveURL('/');
});

test("the account's older ticket list leads to a ticket and to its order", async ({
  page,
  shop,
}) => {
  await openAs(page, shop, bruno, '/conta/protocolos');
  await page.getByRole('button', { name: 'Fazer login' }).click();
  await logIn(page, bruno);
  await expect(page.getByText('Aguardando sua Resposta')).toBeVisible();
  // The stored id token serves after a reload, when the password is forgotten.
  await page.reload();
  await expect(page.getByText('Aguardando sua Resposta')).toBeVisible();
  await shop.settled();
  await expectAccessible(page);

  await page.getByRole('link', { name: 'Detalhes do Protocolo' }).first().click();
  await expect(page.getByText('Sim, com e sem o carregador.')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('link', { name: 'Detalhes do Pedido' }).click();
  await expect(page).toHaveURL('/pedidos/v90000000nrvs-01');
});

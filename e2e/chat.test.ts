/*
 * Plays both sides of a support chat: the browser acts as the shopper, while helpers such as
 * takeOver and attendantSays act on the sandbox's Chat object as the attendant. The page's actions
 * create that object, so the tests take it from shop.state.chats after the first answers and then
 * hand it to the helpers. What the page sent is read back from chat.frames for the socket and from
 * shop.requests for HTTP. The connection hash in local storage ties the page to its conversation,
 * and the tests compare it with the hash in requests and in the Chat.
 */
import type { Page } from '@playwright/test';
import {
  attendantCloses,
  attendantSays,
  attendantTypes,
  dropConnection,
  recommendProduct,
  takeOver,
} from '../sandbox/chat/attendant.ts';
import type { Chat } from '../sandbox/chat/state.ts';
import { customers } from '../sandbox/customers/data/customers.ts';
import { expectAccessible } from './accessibility.ts';
import { expect, logIn, openAs, test } from './shopper.ts';
import { pressBack } from './steps/controls.ts';

/**
 * The picture is decoded to bytes for the file chooser and later expected as this same base64 text
 * in the frame, so the page has to send the file's bytes unchanged.
 */
const PIXEL =
  'iVBORw0KGgoAAAANSUhEUgAAAAMAAAABCAYAAAAb4BS0AAAAEElEQVR42mM4d+7cfwYoAAAjkgNqE1KxtQAAAABJRU5ErkJggg==';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * Matches part of a message and looks only inside the log, so the opening words are enough and
 * text elsewhere on the screen doesn't count.
 */
const row = (page: Page, text: string) => page.getByRole('log').getByText(text);
/**
 * Gives null when the key is absent, which is how the survey test sees that the conversation was
 * forgotten.
 */
const storedHash = (page: Page) => page.evaluate(() => localStorage.getItem('@hashConnection'));
/**
 * Filters afresh at each call and keeps the order of chat.frames, so a poll sees new frames and
 * index 0 is the earliest of its type.
 */
const frames = (chat: Chat, type: string) =>
  chat.frames.filter((frame) => frame.type === type).map(({ data }) => data);

/**
 * fill replaces what the field holds and leaves it focused. A refused answer therefore needs no
 * clearing, and Enter goes to this field.
 */
async function send(page: Page, field: string, text: string) {
  await page.getByLabel(field).fill(text);
  await page.keyboard.press('Enter');
}

test('a guest goes from the bot through the login to the ticket form and back', async ({
  page,
  shop,
}) => {
  const NEW_TICKET = 'Abrir protocolo de atendimento';
  const posts = () => shop.requests('/lambda/chathub').map(({ body }) => JSON.parse(body));
  await page.goto('/atendimento');
  await expect(page.getByRole('link', { name: 'Política de Privacidade' })).toBeVisible();
  await expectAccessible(page);

  // The wait starts before the click, because an answer that came in between would be missed.
  const answered = page.waitForResponse('**/lambda/chathub');
  await button(page, 'Efetuei uma compra').click();
  // The bot's state has to come back in the next post, so the answer is kept for that comparison,
  // without the name and the email.
  const { name: _name, email: _email, ...answer } = await (await answered).json();
  await expect(row(page, 'Norv está respondendo')).toBeVisible();
  const hash = await storedHash(page);
  expect(posts()[0]).toMatchObject({
    message: [' Você já <strong>efetuou sua compra</strong>?'],
    ...{ tag: 'geral', step: 0, buttons: ['Sim'], hash_connection_chat: hash },
  });

  await button(page, NEW_TICKET).click();
  await expect(page).toHaveURL('/entrar');
  // The later keys win over the spread: buttons holds just the label that was pressed, not the
  // choices the bot offered.
  expect(posts()[1]).toMatchObject({
    ...answer,
    buttons: [NEW_TICKET],
    hash_connection_chat: hash,
  });
  // Each of the two posts needs its own token; sending the first one again would fail here.
  expect(posts()[1].recaptchToken).not.toBe(posts()[0].recaptchToken);

  await logIn(page, customers.adult);
  await expect(page.getByRole('heading', { name: 'Novo protocolo', level: 1 })).toBeVisible();
  // A single step back leads from the form to the conversation, so the login must not remain
  // between them.
  await pressBack(page);
  await expect(row(page, 'Vou levar você ao formulário')).toBeVisible();
  await expect(row(page, 'Seu atendimento foi encerrado')).toBeVisible();
  await button(page, 'Novo atendimento').click();
  await expect(button(page, 'Efetuei uma compra')).toBeVisible();
  await expect(row(page, 'Seu atendimento foi encerrado')).toBeHidden();
});

test('a pre-sale conversation leads to a product, the survey and the thanks', async ({
  page,
  shop,
}) => {
  await page.goto('/atendimento');
  // Plants a leftover hash after the page has loaded. The new conversation has to overwrite it, as
  // the comparison with chat.hash below shows.
  await page.evaluate(() => localStorage.setItem('@hashConnection', 'old'));
  await button(page, 'Ainda não comprei').click();
  await send(page, 'Informe seu nome', 'Al');
  await expect(row(page, 'Nome inválido. Por favor, insira novamente.')).toBeVisible();
  const chat = shop.state.chats[0]!;
  expect(chat.hash).toMatch(/^\d{19}$/);
  expect(await storedHash(page)).toBe(chat.hash);
  await send(page, 'Informe seu nome', 'Ana');
  await expect(page.getByLabel('Informe seu telefone')).toBeFocused();
  await send(page, 'Informe seu telefone', '119');
  await expect(row(page, 'Telefone inválido. Por favor, insira novamente.')).toBeVisible();
  await send(page, 'Informe seu telefone', '1191');
  await expect(row(page, 'Ótimo, Ana! Antes de direcioná-lo')).toBeVisible();
  // The list is exact, so the refused "Al" and "119" were not sent. The accepted "1191" arrives
  // formatted as "(11) 91".
  expect(shop.requests('send-client-identification').map(({ body }) => JSON.parse(body))).toEqual([
    { name: 'Ana', hashconnection: chat.hash },
    { phone: '(11) 91', hashconnection: chat.hash },
  ]);

  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Anexar imagem').click();
  const photo = { name: 'mesa.png', mimeType: 'image/png', buffer: Buffer.from(PIXEL, 'base64') };
  await (await chooser).setFiles(photo);
  await expect(page.getByText('Arquivo selecionado: mesa.png')).toBeVisible();
  // Starts typing without sending. The send below then replaces the text, and both edits together
  // may announce typing once.
  await page.getByLabel('Envie uma mensagem').fill('Qual');
  await send(page, 'Envie uma mensagem', 'Qual notebook cabe aqui?');
  // Typing frames become their boolean and others their type. The ?? operator keeps false, where
  // || would put the frame's type in its place.
  await expect
    .poll(() => chat.frames.map(({ type, data }) => data.is_typing ?? type))
    .toEqual([
      ...['client_access', 'attending_time', 'identifier_client_message'],
      ...[true, 'send_client_message', false],
    ]);
  expect(frames(chat, 'send_client_message')[0]).toMatchObject({
    message: 'Qual notebook cabe aqui?',
    attached_files: [{ name: 'mesa.png', type: 'image/png', base64_content: PIXEL }],
  });

  takeOver(chat);
  attendantTypes(chat);
  await expect(row(page, 'Atendente digitando')).toBeVisible();
  // Either piece throws an error in the page if it runs as HTML instead of being shown as text.
  attendantSays(chat, '<img src=x onerror="throw 1"><script>throw 2</script>');
  const { productName, productId } = recommendProduct(shop.state, chat, shop.origin);
  await expect(button(page, 'foto do produto.svg').locator('img')).toBeAttached();
  await button(page, 'foto do produto.svg').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Fechar' }).click();

  shop.state.chatFiles.set('text', { type: 'text/plain', body: 'Garantia', signature: 'text' });
  // The three files give their storage key under three different field names. The second has an
  // image's name but points at plain text, and the third at a key that was not stored, so both
  // must end in an alert.
  attendantSays(chat, '', [
    { name: 'garantia.txt', s3BucketFilename: 'text' },
    { name: 'ilegível.png', key: 'text' },
    { name: 'apagado.pdf', s3_key: 'gone' },
  ]);
  // The file opens in a new tab, so the wait is on the context and begins before the click.
  const opened = page.context().waitForEvent('page');
  await button(page, 'garantia.txt').click();
  await expect(await opened).toHaveURL('/chat/files/text');
  await (await opened).close();
  for (const [name, alert] of [
    ['ilegível.png', 'Não foi possível carregar a imagem.'],
    ['apagado.pdf', 'Não foi possível abrir o arquivo.'],
  ] as const) {
    await row(page, name).click();
    await expect(page.getByText(alert)).toBeVisible();
    await button(page, 'OK').click();
  }

  await page.getByRole('link', { name: productName }).click();
  await expect(page).toHaveURL(`/produto/${productId}`);
  await pressBack(page);

  // The same chat is closed after the visit to the product, so the conversation has to outlive
  // leaving the screen.
  attendantCloses(chat);
  await expect(row(page, 'Seu atendimento foi encerrado')).toBeVisible();
  await button(page, 'Avaliar atendimento').click();
  const survey = page.getByRole('dialog');
  // Looked up inside the dialog, because the button that opened the survey has the same name.
  const submit = survey.getByRole('button', { name: 'Avaliar atendimento' });
  await survey.getByLabel('Avaliação 4').click();
  // This press has the score alone and must not send the survey yet: one survey_message is
  // expected in the whole test.
  await submit.click();
  await survey.getByRole('radio', { name: 'Não' }).click();
  await survey.getByLabel('Quer contar o motivo?').fill('Demorou');
  await expectAccessible(page);
  // Switching to "Sim" drops the reason typed under "Não", so "Demorou" must not turn up in the
  // comment.
  await survey.getByRole('radio', { name: 'Sim' }).click();
  await survey.getByLabel('Gostaria de deixar um comentário?').fill(' Obrigada ');
  await submit.click();
  await expect(page.getByText('A Norv agradece seu contato!')).toBeVisible();
  await expect.poll(() => chat.socket.readyState).toBe(chat.socket.CLOSED);
  // Comparing the JSON text checks the order of the keys too, which toEqual on objects would
  // ignore. The comment has lost its outer spaces.
  expect(frames(chat, 'survey_message').map((data) => JSON.stringify(data))).toEqual([
    `{"hashconnection":"${chat.hash}","was_issue_solved":true,"attendant_score":4,"attendant_comment":"Obrigada","channel":"CHAT_ZUVIDO"}`,
  ]);
  expect(await storedHash(page)).toBeNull();
});

test('a double tap on "Fechar" skips the survey, and not its thanks', async ({ page, shop }) => {
  await page.goto('/atendimento');
  await button(page, 'Ainda não comprei').click();
  await send(page, 'Informe seu nome', 'Ana');
  await send(page, 'Informe seu telefone', '11912345678');
  await send(page, 'Envie uma mensagem', 'Olá');
  await expect(row(page, 'Você está na posição 3 da fila')).toBeVisible();
  const chat = shop.state.chats[0]!;
  takeOver(chat);
  attendantCloses(chat);
  await expect(button(page, 'Avaliar atendimento')).toBeVisible();
  // The first tap skips the survey and brings the thanks, which have a "Fechar" of their own. The
  // second tap must not close them as well.
  await button(page, 'Fechar').dblclick();
  await expect(page.getByText('A Norv agradece seu contato!')).toBeVisible();
  await button(page, 'Fechar').click();
  await expect(page).toHaveURL('/');
});

test('a customer in the queue leaves, returns, loses the connection and starts again', async ({
  page,
  shop,
}) => {
  const badge = page.getByTestId('tab-badge-chatStack');
  const openChatTab = () => page.getByRole('navigation').getByText('Atendimento').click();
  await openAs(page, shop, customers.adult, '/atendimento');
  await button(page, 'Ainda não comprei').click();
  await send(page, 'Informe seu nome', 'Maria');
  await send(page, 'Informe seu telefone', '11912345678');
  await send(page, 'Envie uma mensagem', 'Olá');
  await expect(row(page, 'Você está na posição 3 da fila')).toBeVisible();
  const chat = shop.state.chats[0]!;
  const receipts = () => frames(chat, 'reading_message').length;

  await button(page, 'Fechar').click();
  await expectAccessible(page);
  await button(page, 'Continuar aguardando').click();
  await button(page, 'Minimizar').click();
  await expect(page).toHaveURL('/');
  attendantSays(chat, 'Primeira');
  attendantSays(chat, 'Segunda');
  await expect(badge).toHaveText('2');
  // Messages that arrive while the chat is minimised are counted in the badge but not reported as
  // read.
  expect(receipts()).toBe(0);

  await openChatTab();
  await expect(row(page, 'Primeira')).toBeVisible();
  await expect(row(page, 'Segunda')).toBeInViewport();
  await expect(badge).toBeHidden();
  // One receipt covers both waiting messages. The third, which arrives with the chat open, adds
  // another.
  await expect.poll(receipts).toBe(1);
  attendantSays(chat, 'Terceira');
  await expect.poll(receipts).toBe(2);

  // The full stop keeps "#3" and the time "00:34" below it from reading as "#300".
  for (let at = 1; at <= 300; at++) attendantSays(chat, `${'Texto longo. '.repeat(at % 9)}#${at}.`);
  // The filler repeats zero to eight times, so heights vary: #297 has none and #300 has three. A
  // ratio of 1 wants the last message wholly in view, and the longer timeout leaves room to draw
  // them.
  await expect(row(page, '#300.')).toBeInViewport({ ratio: 1, timeout: 30_000 });

  dropConnection(chat);
  await expect(page.getByLabel('Envie uma mensagem')).not.toBeEditable();
  await expect(row(page, 'Erro na conexão. Tente novamente.')).toBeVisible();
  // Still the first connection alone: the page doesn't reconnect by itself but waits for "Novo
  // atendimento".
  expect(shop.requests('SOCKET /chat/')).toHaveLength(1);
  await button(page, 'Novo atendimento').click();
  await button(page, 'Ainda não comprei').click();
  await expect(page.getByLabel('Informe seu nome')).toBeEditable();
});

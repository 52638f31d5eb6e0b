/*
 * Drives the account area in a browser against the shop sandbox: login, personal data, addresses,
 * age check, account deletion and how dialogs use the browser history. Actions go through small
 * role and label helpers, and results are checked both on screen and in the requests and records
 * the sandbox keeps. Faults and held answers are set before the action they should hit. Steps of
 * one test share a page and a sandbox, so each starts from what the previous one left.
 */
import type { Locator, Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/createSandbox.ts';
import { customers } from '../sandbox/customers/data/customers.ts';
import { expectAccessible } from './accessibility.ts';
import { expect, logIn, openAs, test } from './shopper.ts';
import { pressBack } from './steps/controls.ts';
import { payByPix } from './steps/shopping.ts';

const { step } = test;
const { adult: maria, noOrders: carla, unverified: rita, mismatch: joao } = customers;

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });
const press = (page: Page, name: string) => button(page, name).first().click();
const open = (page: Page, name: string) => page.getByRole('link', { name, exact: true }).click();
/**
 * Label lookups also match inputs that are not displayed, so without the filter a hidden twin
 * would make fill ambiguous.
 */
const field = (page: Page, label: string) =>
  page.getByLabel(label, { exact: true }).filter({ visible: true });
const sees = (page: Page, text: string) => expect(page.getByText(text).last()).toBeVisible();
/**
 * Reads what has been recorded so far without waiting, so first await something on screen that
 * follows the request.
 */
const bodies = (shop: Sandbox, route: string) =>
  shop.requests(route).map(({ body }) => JSON.parse(body));

async function confirmPassword(page: Page, password: string) {
  await field(page, 'Senha').fill(password);
  await press(page, 'Enviar');
}

test('a guest logs in from the menu, edits her data and logs out', async ({ page, shop }) => {
  // Playwright runs this whenever the dialog shows up before an action or a retried assertion,
  // then waits for it to go. It must be registered before the login that can raise the dialog.
  const declineIn = (dialog: Locator) => dialog.getByRole('button', { name: 'Agora não' }).click();
  // Rita's birth date differs from the registry's, so her login also raises the age dialog.
  await page.addLocatorHandler(
    page.getByRole('dialog', { name: 'confirmar seus dados' }),
    declineIn,
  );

  await step('is sent to the login, and can leave it', async () => {
    await page.goto('/conta');
    await expect(button(page, 'Entrar')).toBeVisible();
    await pressBack(page);
    await sees(page, 'Você precisa acessar sua conta!');
    await press(page, 'Mais');
    await sees(page, 'Acesse sua conta');
    await expectAccessible(page);
    await open(page, 'Dados pessoais');
    await logIn(page, rita);
    await sees(page, 'Rita Campos');
  });

  await step('passes the password check, sent once per double tap', async () => {
    await open(page, 'Dados pessoais');
    await sees(page, '27182818205');
    await expectAccessible(page);
    await press(page, 'Editar');
    await field(page, 'Senha').fill('errada');
    // Holding the answer makes both clicks land while the first check is pending. Otherwise the
    // refusal could arrive in between and the second click would be a fair retry.
    const check = shop.hold('classic/validate');
    await button(page, 'Enviar').dblclick();
    check.release();
    await sees(page, 'Usuário e/ou senha inválidos!');
    // Counts from the start of the test: one request from Rita's login and one from the double
    // click, which would give 3 if both clicks were sent.
    expect(shop.requests('classic/validate')).toHaveLength(2);
    await expectAccessible(page);
    await confirmPassword(page, rita.password);
  });

  await step('cannot save a CPF that is taken or unchecked', async () => {
    // Stages a race. The lookup for 57721566401, requested as 577.215.664-01, stays open while
    // another CPF is typed and found taken. The old answer then arrives last and must not enable
    // Salvar. With times: 1, typing the same CPF again below is not held.
    const lateAnswer = shop.hold('search/document/577.215.664-01', { times: 1 });
    await field(page, 'CPF').fill('57721566401');
    // Without this wait the next fill could replace the CPF before its lookup was sent, leaving no
    // late answer to test.
    await lateAnswer.arrived;
    await field(page, 'CPF').fill(maria.record.document);
    await sees(page, 'CPF já cadastrado');
    lateAnswer.release();
    await shop.settled();
    await expect(button(page, 'Salvar')).toBeDisabled();

    shop.fault('search/document', { status: 500, times: 1 });
    await field(page, 'CPF').fill('57721566401');
    await sees(page, 'Erro ao validar CPF.');
    await expect(page.getByText('CPF já cadastrado')).toBeHidden();
    await expect(button(page, 'Salvar')).toBeDisabled();
  });

  await step('keeps what she typed when the save fails, and saves without the CRM', async () => {
    await field(page, 'Nome').fill('Rita Maria ');
    await field(page, 'Telefone').fill('11987654321');
    await expectAccessible(page);
    // Without times this fault lasts for both saves, so the second must succeed in spite of it.
    // The next fault hits a single request and makes the first save fail.
    shop.fault('POST /crm/', { status: 500 });
    shop.fault('PUT /proxy/api/dataentities/CL', { status: 500, times: 1 });
    await press(page, 'Salvar');
    await sees(page, 'Ocorreu um erro inesperado!');
    // Nothing is typed again before this retry, so the values checked below come from what the
    // form kept.
    await press(page, 'Salvar');
    await sees(page, '(11)98765-4321');
    // This reads the record once, without retrying, so the phone has to be on screen first. Saving
    // trims the name and turns 11987654321 into +55(11)98765-4321 for both phone fields, while the
    // birth date stays unchanged.
    expect(shop.state.records.CL.find(({ id }) => id === rita.record.id)).toMatchObject({
      firstName: 'Rita Maria',
      document: '57721566401',
      phone: '+55(11)98765-4321',
      homePhone: '+55(11)98765-4321',
      birthDate: rita.record.birthDate,
      origemCadastro: 'zuvido',
    });
  });

  await step('leaves no password behind', async () => {
    await press(page, 'Editar');
    await expect(field(page, 'Senha')).toHaveValue('');
    await field(page, 'Senha').fill(rita.password);
    await press(page, 'Fechar');
    await press(page, 'Mais');
    await press(page, 'Sair da conta');
    await press(page, 'Fazer login');
    await logIn(page, maria);
    await open(page, 'Dados pessoais');
    await press(page, 'Editar');
    await expect(field(page, 'Senha')).toHaveValue('');
  });
});

test('the rows of the menu open their screens and return', async ({ page, shop }) => {
  await openAs(page, shop, maria, '/menu');
  for (const [row, path] of Object.entries({
    'Meus pedidos': '/pedidos',
    Categorias: '/categorias',
    Mensagens: '/mensagens',
    'Atendimento ao Cliente': '/ajuda',
    'Troca Inteligente': '/troca-inteligente',
    'Troca e devolução': '/pagina/content_page/exchange-and-return',
  })) {
    await open(page, row);
    await expect(page).toHaveURL(path);
    // The category list has no back arrow.
    await (row === 'Categorias' ? press(page, 'Mais') : pressBack(page));
    await expect(page).toHaveURL('/menu');
  }
  // The listener has to be in place before the click, or a quick popup would be missed.
  const [site] = await Promise.all([page.waitForEvent('popup'), open(page, 'Norv Empresas')]);
  await expect(site).toHaveTitle('Norv Empresas');
});

test('an address added from the cart survives, and is edited and deleted', async ({
  page,
  shop,
}) => {
  await openAs(page, shop, carla, '/produto/701000');
  await press(page, 'Adicionar ao carrinho');
  await page.getByRole('button', { name: 'Carrinho, 1 item' }).click();

  await step('adds it without a password check', async () => {
    await page.getByText('Cadastrar endereço').click();
    await expect(field(page, 'Nome do Endereço*')).toHaveValue('Casa');
    // ViaCEP reports an unknown CEP with status 200 and an erro field, so the status alone does
    // not reveal the miss. The street that appears below must therefore come from another lookup.
    shop.fault('/viacep/', { status: 200, body: { erro: 'true' } });
    await field(page, 'Destinatário*').fill('Carla Dias');
    await field(page, 'CEP*').fill('01310100');
    await field(page, 'CEP*').blur();
    await expect(field(page, 'Endereço*')).toHaveValue('Avenida Paulista');
    await field(page, 'Número*').fill('S/N');
    // Enter has to move the focus on from the number, because the typing that follows goes to
    // whichever field has it. A later step expects 'Apto 5' in the address.
    await page.keyboard.press('Enter');
    await page.keyboard.type('Apto 5');
    await press(page, 'Salvar Endereço');
    await sees(page, 'Caracteres inválidos.');
    await expectAccessible(page);
    await field(page, 'Número*').fill('1000');
    await press(page, 'Salvar Endereço');
    await sees(page, 'Endereço salvo com sucesso.');
    await expect(page).toHaveURL(/\/carrinho$/);
    await expect(page.getByRole('main', { name: 'Carrinho' })).toContainText('Avenida Paulista');

    expect(shop.requests('/brasilapi/')).toHaveLength(2);
    // Exactly one address was posted, so the attempt with 'S/N' never left the form. A new address
    // must not carry an id.
    const [sent, ...others] = bodies(shop, 'POST /proxy/api/dataentities/AD');
    expect(sent).toMatchObject({ postalCode: '01310100', country: 'BRA', userId: carla.record.id });
    expect([sent.id, others]).toEqual([undefined, []]);
  });

  await step('edits it and her phone from the cart, which shows both changes', async () => {
    const cart = page.getByRole('main', { name: 'Carrinho' });
    await page.getByRole('link', { name: /^Editar Casa/i }).click();
    await field(page, 'Endereço*').fill('Avenida Paulista Norte');
    await press(page, 'Salvar Endereço');
    await expect(cart).toContainText('Paulista Norte');

    await page.getByText('Editar Dados').click();
    await press(page, 'Editar');
    await confirmPassword(page, carla.password);
    await field(page, 'Telefone').fill('11987654321');
    await press(page, 'Salvar');
    await expect(cart.getByText('(11)98765-4321', { exact: true })).toBeVisible();
  });

  await step('a form abandoned in the cart does not return from the address list', async () => {
    await page.reload();
    await page.getByText('Cadastrar outro endereço').click();
    await field(page, 'Destinatário*').fill('Outra');
    await pressBack(page);
    await press(page, 'Mais');
    await open(page, 'Endereços');
    await press(page, 'Cadastrar Endereço');
    await confirmPassword(page, carla.password);
    await expect(field(page, 'Destinatário*')).toHaveValue('');
    await pressBack(page);
    await expect(button(page, 'Cadastrar Endereço')).toBeVisible();
  });

  await step('finds it after a restart, also when the first load fails', async () => {
    // Set before goto, because the search runs as the page loads. It fails once, so the retry gets
    // a real answer.
    shop.fault('AD/search', { status: 500, times: 1 });
    await page.goto('/conta/enderecos');
    await press(page, 'Tentar novamente');
    await sees(page, 'Avenida Paulista Norte, 1000');
    await expectAccessible(page);
  });

  await step('keeps the complement when the stored CEP is looked up', async () => {
    await press(page, 'Editar endereço');
    await confirmPassword(page, carla.password);
    // A wrong district gives the lookup something visible to correct: its return to 'Bela Vista'
    // shows that the lookup ran. Only then does finding 'Apto 5' prove that the complement was
    // left alone.
    await field(page, 'Bairro*').fill('Outro');
    await press(page, 'Confirmar');
    await expect(field(page, 'Bairro*')).toHaveValue('Bela Vista');
    await expectAccessible(page);
    await field(page, 'Nome do Endereço*').fill('Praia');
    await press(page, 'Salvar Endereço');
    await expect(page.getByRole('group', { name: 'Praia' })).toContainText('Apto 5');
  });

  await step('can delete it after a failed attempt', async () => {
    shop.fault('DELETE /proxy/api/dataentities/AD', { status: 500, times: 1 });
    await press(page, 'Excluir');
    await sees(page, 'Aconteceu algo inesperado!');
    await press(page, 'Excluir');
    await sees(page, 'Endereço removido com sucesso!');
    await expect(page.getByRole('group', { name: 'Praia' })).toBeHidden();
  });
});

test('a verified customer whose record lacks the CPF and the birth date adds them, and buys', async ({
  page,
  shop,
}) => {
  const CPF = joao.record.document;
  // find returns the sandbox's own object, not a copy. Clearing its fields changes what the shop
  // serves, and the last assertion reads the saved values through the same reference. The CPF is
  // taken out before the wipe.
  const record = shop.state.records.CL.find(({ id }) => id === joao.record.id)!;
  Object.assign(record, { document: null, birthDate: null });
  const fillIn = async () => {
    await field(page, 'CPF').fill(CPF);
    await field(page, 'Data de nascimento').fill('21/03/1984');
  };

  await step('has his age verified', async () => {
    await openAs(page, shop, joao);
    await press(page, 'Corrigir agora');
    await fillIn();
    await press(page, 'Validar dados');
    await press(page, 'Confirmar e validar');
    await sees(page, 'CPF e data de nascimento confirmados com a Receita Federal.');
  });

  await step('is asked in the cart for what his record lacks', async () => {
    await page.goto('/produto/701000');
    await press(page, 'Adicionar ao carrinho');
    await page.getByRole('button', { name: 'Carrinho, 1 item' }).click();
    // The age check confirmed the same two values, but that does not complete the customer record.
    await sees(page, 'Dados incompletos ou inválidos');
    await page.getByText('Editar Dados').click();
    await press(page, 'Editar');
    await confirmPassword(page, joao.password);
    await fillIn();
    await press(page, 'Salvar');
  });

  await payByPix(page);
  expect(record).toMatchObject({ document: CPF, birthDate: '1984-03-21T00:00:00' });
});

test("the browser's Back closes a dialog before it leaves the screen", async ({ page, shop }) => {
  await openAs(page, shop, maria, '/menu');
  await open(page, 'Endereços');
  const dialog = page.getByRole('dialog');
  // Waits for the dialog, because going back too early would leave the address list instead.
  const openDialog = async () => {
    await page.getByRole('button', { name: 'Cadastrar Endereço' }).click();
    await expect(dialog).toBeVisible();
  };

  await step('an open dialog closes, and Forward does not open it', async () => {
    // Only the first round opens the dialog. The second goes forward from where the first ended,
    // and the dialog must stay shut. The URL is the same after both moves.
    for (const move of ['goBack', 'goForward'] as const) {
      if (move === 'goBack') await openDialog();
      await page[move]();
      await expect(dialog).toBeHidden();
      await expect(page).toHaveURL('/conta/enderecos');
    }
  });

  await step('a closed dialog leaves no step behind, also after a reload', async () => {
    // The list holds functions, so each way out runs only once its dialog is open. A single goBack
    // must then reach the menu; an entry left by the dialog would stop it at the address list.
    for (const leave of [() => press(page, 'Fechar'), () => page.reload()]) {
      await openDialog();
      await leave();
      await expect(dialog).toBeHidden();
      await page.goBack();
      await expect(page).toHaveURL('/menu');
      await open(page, 'Endereços');
    }
  });

  // Returns from the password screen once with the browser's Back and once with the app's own. The
  // last goBack shows that neither dialog left an entry.
  await step('nor does one that opened another screen', async () => {
    await openDialog();
    await press(page, 'Não sei a minha senha');
    await expect(page).toHaveURL('/entrar/senha');
    await page.goBack();
    await expect(page).toHaveURL('/conta/enderecos');
    await openDialog();
    await press(page, 'Não sei a minha senha');
    await pressBack(page);
    await expect(page).toHaveURL('/conta/enderecos');
    await page.goBack();
    await expect(page).toHaveURL('/menu');
  });
});

test('the second tap of a double tap does not delete the next address', async ({ page, shop }) => {
  await openAs(page, shop, maria, '/conta/enderecos');
  const remove = button(page, 'Excluir');
  await expect(remove).toHaveCount(2);
  await remove.first().click();
  await expect(remove).toHaveCount(1);
  // Finishes a double tap by hand. The pointer has not moved since the first click, so the press
  // lands on whatever took that button's place. clickCount: 2 marks it as the second of a pair, as
  // browsers do for quick taps.
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  await shop.settled();
  await expect(remove).toHaveText('Excluir');

  await remove.click();
  await expect(remove).toHaveCount(0);
});

test('a deleted account is logged out and cannot log in again', async ({ page, shop }) => {
  // Deletion takes two calls in order: the answer with the reason, then the removal. A failed
  // answer must stop the flow before any removal is sent.
  const ANSWER = 'POST /admin/account-delete/answer';
  const DELETION = 'DELETE /admin/dataentities/CL/document/';
  await openAs(page, shop, maria, '/conta');
  await press(page, 'Excluir conta');
  await press(page, 'Informe o motivo ...');
  await press(page, 'Tenho outra conta');
  await expectAccessible(page);

  shop.fault(ANSWER, { status: 500, times: 1 });
  await press(page, 'Continuar');
  await sees(page, 'Erro ao excluir conta');
  expect(shop.requests(DELETION)).toEqual([]);

  // Held so that both clicks fall within one pending request. One stored answer and one DELETE
  // below show that the second click had no effect.
  const answer = shop.hold(ANSWER);
  await button(page, 'Continuar').dblclick();
  answer.release();
  await sees(page, 'Sua conta foi removida com sucesso!');
  expect(await page.evaluate(() => sessionStorage['@norvZuvido:token'])).toBeUndefined();
  expect(shop.state.deletionAnswers).toEqual([{ reason_id: 1, user_email: maria.email }]);
  // The path says document, but the value appended to it is the record's id.
  expect(shop.requests(DELETION).map(({ route }) => route)).toEqual([DELETION + maria.record.id]);

  await page.keyboard.press('Escape');
  await expect
    .poll(() => page.evaluate(() => [localStorage.manualLogout, localStorage.isBiometricEnabled]))
    .toEqual(['true', 'false']);
  await expect(page).toHaveTitle('Início | Norv');
  await press(page, 'Mais');
  await press(page, 'Fazer login');
  // The search would find the deleted record for another second.
  shop.state.searchIndex.catchUp();
  await logIn(page, maria);
  await sees(page, 'Usuário e/ou senha inválidos!');
});

/*
 * Follows people through creating an account, recovering a password and correcting a birth date,
 * and checks where each of them ends up: on the product, in the menu or in the cart. The forms are
 * driven through shared steps, and the outcome is compared with what the sandbox holds: request
 * bodies, passwords and purchases. Within a test, each step continues on the screen and with the
 * values that the one before it left, so the steps can't be reordered or run alone.
 */
import { customers } from '../sandbox/customers/data/customers.ts';
import { expectAccessible, expectAnnounced } from './accessibility.ts';
import { expect, openAs, test } from './shopper.ts';
import { button, field, fill, press, pressBack } from './steps/controls.ts';
import { addFirstAddress, payByPix } from './steps/shopping.ts';
import { ACCOUNT, EMAIL, PASSWORD, pasteCode, PERSON, signUp } from './steps/signUp.ts';

const { step } = test;
const PRODUCT = '/produto/103000';

test('a sign-up started over a product page returns there, logged in', async ({ page, shop }) => {
  // The bodies come in the order of the requests, so index 0 is the first attempt and index 1 the
  // second.
  const bodies = (route: string) => shop.requests(route).map(({ body }) => body);
  const openSignUp = async () => {
    await page.getByRole('button', { name: /Útil/ }).first().click();
    await page.getByText('Crie uma aqui').click();
    await expect(page.getByRole('heading', { name: 'Cadastrar' })).toBeVisible();
  };
  // A device with a sensor gets the biometric offer.
  await page.addInitScript(() => {
    const sensor = async () => ({ available: true, type: 'Biometrics' });
    Object.assign(window, { playedBiometrics: { sensor, confirm: async () => false } });
  });
  await page.goto(PRODUCT);

  await step('the back arrow returns to the product', async () => {
    await openSignUp();
    await pressBack(page);
    await expect(page).toHaveURL(PRODUCT);
    // Opened again because the arrow closed the form, on which the next step starts.
    await openSignUp();
  });

  await step('the registry confirms the second birth date', async () => {
    // The digits are day, month and year: this is 11 June 1995, one day later than the date in
    // `PERSON`.
    await fill(page, { ...PERSON, 'Data de nascimento*': '11061995' });
    await press(page, 'Continuar');
    await expectAnnounced(page, 'CPF inválido ou data de nascimento incorreta');
    await expect(button(page, 'Continuar')).toBeDisabled();
    await expectAccessible(page);
    await fill(page, PERSON);
    await press(page, 'Continuar');
    await expect(page.getByText('Finalize seu Cadastro')).toBeVisible();
    const searched = shop
      .requests('search/document')
      .map(({ route }) => /document\/(.*)\?/.exec(route)![1]);
    // This is the complete list over both attempts: one search with bare digits and one with
    // punctuation.
    expect(searched).toEqual(['57721566401', '577.215.664-01']);
    expect(bodies('cpf/consultas')[1]).toBe('{"cpf":"57721566401","nascimento":"10061995"}');
  });

  await step('a blocked domain is refused, and the form survives reading the terms', async () => {
    await fill(page, { ...ACCOUNT, 'E-mail*': 'LIA@DESCARTAVEL.COM' });
    await expectAnnounced(page, 'Este e-mail não pode ser cadastrado.');
    await expectAccessible(page);
    // Only the address is replaced. The other fields must still hold what the first `fill` typed,
    // even after the visit to the terms, or the account can't be created.
    await fill(page, { 'E-mail*': EMAIL });
    await page.getByRole('link', { name: 'Termos de uso' }).click();
    await expect(page).toHaveURL(/entrar\/pagina/);
    await pressBack(page);
    await page.getByRole('checkbox').click();
    // The two clicks must ask for one code only: after the single resend below, the expected total
    // is 2.
    await button(page, 'Criar conta').dblclick();
  });

  await step('a wrong code keeps its digits', async () => {
    await expect(field(page, 'Dígito 1 de 6')).toBeFocused();
    await page.keyboard.type('99');
    // Backspace in an empty box moves back without deleting.
    await page.keyboard.press('Backspace');
    await expect(field(page, 'Dígito 2 de 6')).toBeFocused();
    await expect(field(page, 'Dígito 2 de 6')).toHaveValue('9');
    // The 8 overwrites the 9 in box 2, and 7, 6 and 5 go to boxes 3 to 5. Box 6 is still empty, so
    // the button stays disabled until the 4 completes 987654.
    await page.keyboard.type('8765');
    await expect(button(page, 'Verificar e-mail')).toBeDisabled();
    await page.keyboard.type('4');
    await press(page, 'Verificar e-mail');
    await expectAnnounced(page, 'Código de acesso inválido!');
    await expect(field(page, 'Dígito 6 de 6')).toHaveValue('4');
    expect(bodies('setpassword')[0]).toContain('accessKey=987654');
    await expectAccessible(page);
  });

  await step('the resent code creates the account', async () => {
    await press(page, 'Reenviar código');
    await expect.poll(() => bodies('accesskey/send').length).toBe(2);
    // The second key belongs to the login that the resend started. The password has to be set with
    // this token, not with the first one.
    const [, secondToken] = shop.state.startedLogins.keys();
    // Without the hold, the progress message could be gone before it is checked.
    const login = shop.hold('classic/validate');
    await pasteCode(page);
    await expectAnnounced(page, 'Realizando cadastro');
    login.release();
    await expectAnnounced(page, 'Cadastro realizado com sucesso!');
    expect(bodies('setpassword')[1]).toContain(`authenticationToken=${secondToken}`);
    // The typed values are normalised on the way: ` Lia ` loses its spaces, 11987654321 becomes
    // +55(11)98765-4321, and 10061995 becomes 1995-06-10. The list has one entry, so the customer
    // is stored once.
    expect(bodies('CL/documents').map((body) => JSON.parse(body))).toEqual([
      {
        email: EMAIL,
        document: '57721566401',
        firstName: 'Lia',
        lastName: 'Rocha',
        birthDate: '1995-06-10T00:00:00',
        phone: '+55(11)98765-4321',
        homePhone: '+55(11)98765-4321',
        isLGPDOptIn: true,
      },
    ]);
  });

  // The product page makes the biometric offer only when it gets `justLoggedIn`.
  await expect(page).toHaveURL(PRODUCT);
  await press(page, 'Agora não');
  // Both storages are turned into one text, so the password would be found under any key. It
  // contains no character that JSON escapes.
  const stored = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
  expect(stored).toContain('@norvZuvido:token');
  expect(stored).not.toContain(PASSWORD);
  // The login stack holds only its login screen.
  await expect(page.getByText('Criar conta')).toHaveCount(0);
  // `toHaveCount` includes hidden elements, so a second login screen mounted below would be
  // counted, too.
  await expect(page.getByText('Não sei a minha senha')).toHaveCount(1);
});

test('a customer recovers the password with a resent code and is logged in', async ({
  page,
  shop,
}) => {
  const { email } = customers.oddCharacters;
  await page.goto('/entrar');
  await page.getByText('Não sei a minha senha').click();
  await expect(page.getByText('Não lembra a sua senha?')).toBeVisible();
  await fill(page, { 'E-mail': 'ninguem@exemplo.com.br' });
  await press(page, 'Enviar');
  await expectAnnounced(page, 'E-mail não cadastrado, crie uma conta no aplicativo');
  await expectAccessible(page);
  await fill(page, { 'E-mail': email });
  await page.keyboard.press('Enter');

  // The two differ only in the case of the first letter, so the comparison has to be
  // case-sensitive.
  await fill(page, { 'Nova senha': 'lia&rocha1', 'Confirmar nova senha': PASSWORD });
  await expectAnnounced(page, 'Senhas não coincidem.');
  await expect(button(page, 'Alterar senha')).toBeDisabled();
  await expectAccessible(page);
  await fill(page, { 'Nova senha': PASSWORD });
  await press(page, 'Alterar senha');

  await press(page, 'Reenviar código');
  await expect.poll(() => shop.requests('accesskey/send').length).toBe(2);
  await expectAccessible(page);
  await pasteCode(page);
  await expectAnnounced(page, 'Senha recuperada com sucesso!');
  // The sandbox's own record proves the change, not just the message on the screen.
  expect(shop.state.passwords.get(email)).toBe(PASSWORD);
  await expect(page).toHaveURL('/menu');
  await expect(page.getByText(email)).toBeVisible();
});

test('a customer corrects the birth date from a product page and can then buy', async ({
  page,
  shop,
}) => {
  await openAs(page, shop, customers.mismatch, PRODUCT);
  await expect.poll(() => shop.requests('AD/search').length).toBeGreaterThan(0);
  await page
    .getByRole('button', { name: /^Compra/ })
    .first()
    .click();
  await press(page, 'Corrigir agora');
  await expect(page.getByText('Conta de João Nunes')).toBeVisible();

  await press(page, 'Validar dados');
  await press(page, 'Revisar');
  await expect(field(page, 'CPF')).toBeFocused();
  // Sent without any correction, so this attempt fails and the alert names the tries that remain.
  await press(page, 'Validar dados');
  await press(page, 'Confirmar e validar');
  await expect(page.getByRole('alert').filter({ hasText: 'Restam 2 tentativas.' })).toBeFocused();
  await expectAccessible(page);

  await fill(page, { 'Data de nascimento': '21031984' });
  // Keeps the validation pending, so that the disabled back arrow can be checked before the answer
  // arrives.
  const validation = shop.hold('age-verification/validate');
  await press(page, 'Validar dados');
  await press(page, 'Confirmar e validar');
  await expect(button(page, 'Voltar')).toBeDisabled();
  validation.release();
  await expect(page.getByText('confirmados com a Receita Federal.')).toBeVisible();
  await expect(field(page, 'CPF')).not.toBeEditable();

  await press(page, 'Continuar');
  await expect(page).toHaveURL(PRODUCT);
  await press(page, 'Adicionar ao carrinho');
  // A total of 1 shows that the first press on the buy button, which led to the correction, added
  // nothing to the cart.
  await expect.poll(() => shop.requests('/items').length).toBe(1);
});

test('a stranger becomes a customer: signs up from the cart, adds an address and pays', async ({
  page,
  shop,
}) => {
  // No session is stored here, so the cart is filled as a guest and has to survive the sign-up.
  await page.goto('/produto/701000');
  await press(page, 'Comprar');

  await step('signs up from the cart', async () => {
    await page.getByRole('link', { name: 'Acesse sua conta para escolher a entrega' }).click();
    await signUp(page);
    await expect(page).toHaveURL('/carrinho');
  });

  await addFirstAddress(page, 'Lia Rocha');
  await payByPix(page);

  // `toMatchObject` ignores fields that aren't listed, but the array length must agree: exactly
  // one purchase, with the one item from the guest's cart.
  expect(shop.state.purchases.placed).toMatchObject([
    {
      buyer: { email: EMAIL, document: '57721566401' },
      form: {
        shippingData: { address: { postalCode: '01310100', number: '1000' } },
        items: [{ quantity: 1 }],
      },
    },
  ]);
});

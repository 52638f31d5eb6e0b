/*
 * Covers the login form, the blocking of an account, the request to confirm personal data, and
 * logging in from the cart. The customers come from the sandbox, each standing for a different
 * account condition. Most tests use the shared login step and then check the screen; where timing
 * or the outcome matters they also consult the shop's requests and purchases.
 */
import type { Page } from '@playwright/test';
import { customers } from '../sandbox/customers/data/customers.ts';
import type { Sandbox } from '../sandbox/createSandbox.ts';
import { expectAccessible, expectAnnounced } from './accessibility.ts';
import { expect, logIn, openAs, test } from './shopper.ts';
import { press, pressBack } from './steps/controls.ts';
import { payByPix } from './steps/shopping.ts';

const { adult, mismatch, unverified } = customers;

const loginPage = (page: Page) => page.getByRole('heading', { name: 'Identificação' });

test('logs in with the keyboard alone, in a form that password managers recognise', async ({
  page,
}) => {
  await page.goto('/entrar');
  const fields = page.locator('form input');
  await expect(fields.nth(0)).toHaveAttribute('autocomplete', 'username');
  await expect(fields.nth(1)).toHaveAttribute('autocomplete', 'current-password');
  // Submits the empty form: the error must be announced and the focus must move to the first
  // field.
  await page.getByRole('button', { name: 'Entrar' }).press('Enter');
  await expectAnnounced(page, 'E-mail é obrigatório.');
  await expect(fields.nth(0)).toBeFocused();
  await expectAccessible(page);
  await logIn(page, adult);
  await expect(loginPage(page)).toBeHidden();
  await expect(page).toHaveURL('/');
});

test('the fifth wrong password blocks the account, also for the right password', async ({
  page,
  shop,
}) => {
  await page.goto('/entrar');
  // This is the first wrong attempt. The later ones only press the button, because the form keeps
  // what was typed.
  await logIn(page, { ...adult, password: 'errada' });
  await expect(page.getByText('Usuário e/ou senha inválidos!')).toBeVisible();
  const enter = page.getByRole('button', { name: 'Entrar' });
  // `time` is the total number of login requests so far, so the loop makes attempts 2, 3 and 4,
  // and the click after it the fifth. Waiting for the request and for the enabled button keeps a
  // click from being lost.
  for (let time = 2; time < 5; time++) {
    await enter.click();
    await expect.poll(() => shop.requests('classic/validate').length).toBe(time);
    await expect(enter).toBeEnabled();
  }
  await enter.click();
  await expect(page.getByText('Seu usuário foi bloqueado por uma hora.')).toBeVisible();
  // Even the right password must now be refused.
  await page.getByLabel('Senha', { exact: true }).fill(adult.password);
  await enter.click();
  await expect(page.getByText('Tente novamente em 1 hora.')).toBeVisible();
  await expect(loginPage(page)).toBeVisible();
});

// Playwright rejects duplicate titles in a file, so `who` must differ between these customers.
for (const customer of [mismatch, unverified]) {
  test(`${customer.who}: the customer is asked to confirm his data`, async ({ page }) => {
    await page.goto('/entrar');
    await logIn(page, customer);
    await expect(page.getByText('Precisamos confirmar seus dados')).toBeVisible();
    await page.getByRole('button', { name: 'Corrigir agora' }).click();
    await expect(page.getByRole('heading', { name: 'Confirmar dados' }).first()).toBeVisible();
  });
}

test('after a reload, the age dialog waits for the home', async ({ page, shop }) => {
  const dialog = page.getByText('Precisamos confirmar seus dados');
  await openAs(page, shop, mismatch, '/carrinho');
  await expect(page.getByText('Carrinho vazio')).toBeVisible();
  // The dialog's absence counts only once the page has settled; it might otherwise just be late.
  await shop.settled();
  await expect(dialog).toHaveCount(0);
  await page.getByRole('button', { name: 'Início' }).click();
  await expect(dialog).toBeVisible();
});

test.describe('over the cart', () => {
  test.beforeEach(async ({ page, shop }) => {
    await page.goto(`/produto/${shop.state.catalogue.products[0]!.productId}`);
    await page.getByRole('button', { name: 'Adicionar ao carrinho' }).first().click();
    // Leaving the page before this request is sent could lose the product.
    await expect.poll(() => shop.requests('/items').length).toBe(1);
    await page.goto('/carrinho');
    await page.getByText('Acesse sua conta').click();
  });

  const sheet = (page: Page) => page.getByText('Insira suas credenciais para editar');
  const product = (page: Page, { state }: Sandbox) =>
    page.getByText(state.catalogue.products[0]!.productName).first();

  test('cancelling the sign-up returns to the cart', async ({ page, shop }) => {
    await page.getByText('Crie uma aqui').click();
    await expect(page.getByRole('heading', { name: 'Cadastrar' }).first()).toBeVisible();
    // One step back has to leave the sign-up and also keep the login sheet closed.
    await pressBack(page);
    await expect(product(page, shop)).toBeVisible();
    await expect(sheet(page)).toBeHidden();
  });
});

test('a customer whose browser blocks site data logs in over the cart and buys', async ({
  page,
  shop,
  allowConsole,
}) => {
  allowConsole(/: blocked$/);
  // Runs before the page's own scripts, so even their first mention of either storage throws, just
  // as in a browser that blocks site data.
  await page.addInitScript(() => {
    const get = () => {
      throw new DOMException('blocked', 'SecurityError');
    };
    for (const name of ['localStorage', 'sessionStorage']) {
      Object.defineProperty(window, name, { get });
    }
  });
  await page.goto('/produto/701000');
  await press(page, 'Comprar');
  await page.getByText('Acesse sua conta').click();
  await logIn(page, adult);
  await payByPix(page);
  // The array also demands exactly one purchase, and its buyer shows that the guest's cart passed
  // to the customer.
  expect(shop.state.purchases.placed).toMatchObject([{ buyer: { email: adult.email } }]);
});

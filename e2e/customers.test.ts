import type { Page } from '@playwright/test';
import { customers } from '../sandbox/customers/data/customers.ts';
import type { Sandbox } from '../sandbox/createSandbox.ts';
import { expect, openAs, test } from './shopper.ts';
import { pressBack } from './steps/controls.ts';

const { adult: maria, manyOrders: bruno } = customers;

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

/** The texts of all fields, also of the screens that are mounted below or beside the visible one. */
const typedTexts = (page: Page) =>
  page
    .locator('input, textarea')
    .evaluateAll((fields) => fields.map((field) => (field as HTMLInputElement).value))
    .then((texts) => texts.filter(Boolean).sort());

/** The list of tickets asks for the password, which a browser forgets at a reload. */
async function openLoginFromTickets(page: Page) {
  await button(page, 'Mais').click();
  await page.getByRole('link', { name: 'Atendimento ao Cliente' }).click();
  await button(page, 'Já comprei e preciso de ajuda').click();
  await button(page, 'Abrir protocolo').click();
  await button(page, 'Fazer login').click();
}

const ways: [string, (page: Page, shop: Sandbox) => Promise<unknown>][] = [
  [
    'a logout',
    async (page) => {
      await button(page, 'Mais').click();
      await button(page, 'Sair da conta').click();
      await expect(button(page, 'Fazer login')).toBeVisible();
    },
  ],
  [
    'the end of the session',
    async (page, shop) => {
      shop.state.sessions.expire();
      await button(page, 'Mais').click();
      await page.getByRole('link', { name: 'Meus pedidos' }).click();
      await expect(page.getByRole('heading', { name: 'Identificação' })).toBeVisible();
    },
  ],
  [
    "another customer's login",
    async (page) => {
      await openLoginFromTickets(page);
      // Unlike `logIn`, this replaces what the former customer has left in the fields.
      await page.getByLabel('E-mail').fill(bruno.email);
      await page.getByLabel('Senha', { exact: true }).fill(bruno.password);
      await button(page, 'Entrar').click();
      await expect(page.getByRole('heading', { name: 'Identificação' })).toBeHidden();
    },
  ],
];

for (const [way, leave] of ways) {
  test(`after ${way}, no field holds what the former customer has typed`, async ({
    page,
    shop,
    allowConsole,
  }) => {
    // The orders are the first to find the session expired.
    allowConsole(/^Erro ao buscar pedidos: .* 401/);
    const { productId } = shop.state.catalogue.products[0]!;
    await openAs(page, shop, maria, `/produto/${productId}`);
    await page.getByLabel('CEP', { exact: true }).fill('01310-100');
    await button(page, 'Pesquisar').click();
    await page.getByRole('textbox', { name: 'Pesquisar' }).fill('presente do Bruno');
    await openLoginFromTickets(page);
    await page.getByLabel('E-mail').fill(maria.email);
    await page.getByLabel('Senha', { exact: true }).fill(maria.password);
    await pressBack(page);
    expect(await typedTexts(page)).toEqual(
      ['01310-100', 'presente do Bruno', maria.email, maria.password].sort(),
    );

    await leave(page, shop);
    await expect.poll(() => typedTexts(page)).toEqual([]);
  });
}

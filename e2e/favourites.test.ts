import type { Page } from '@playwright/test';
import { customers, type Customer } from '../sandbox/data/customers.ts';
import { expect, logIn, refuseQuickLogin, test } from './shopper.ts';

const { adult, company, minor } = customers;

const hearts = (page: Page) => page.getByRole('button', { name: /^Favoritar / });
const taken = (page: Page) => page.getByRole('button', { name: /^Remover .* dos favoritos$/ });
const buttons = (page: Page) => page.getByRole('button', { name: /^Comprar / });

async function openMice(page: Page) {
  await page.goto('/colecao/2011');
  await expect(hearts(page).first()).toBeVisible();
}

async function logInAs(page: Page, customer: Customer) {
  await page.goto('/entrar');
  await logIn(page, customer);
  await expect(page.getByRole('heading', { name: 'Identificação' })).toBeHidden();
}

test.beforeEach(refuseQuickLogin);

test('hearts tapped quickly are all kept, and shown to whoever logs in', async ({
  page,
  complaints,
}) => {
  await openMice(page);
  const names = await hearts(page).evaluateAll((all) =>
    all.slice(0, 3).map((heart) => {
      (heart as HTMLElement).click();
      return heart.getAttribute('aria-label')!.replace('Favoritar ', '');
    }),
  );
  await expect(taken(page)).toHaveCount(3);

  await logInAs(page, adult);
  await page.goto('/favoritos');
  await expect(taken(page)).toHaveCount(3);
  for (const name of names) await expect(page.getByText(name, { exact: true })).toBeAttached();

  await taken(page).first().click();
  await expect(taken(page)).toHaveCount(2);
  expect(complaints).toEqual([]);
});

test('“Comprar” on a card: a minor is told why not', async ({ page, shop }) => {
  await logInAs(page, minor);
  await openMice(page);
  await buttons(page).first().click();
  await expect(page.getByText('é menor de idade')).toBeVisible();
  expect(shop.requests('/items')).toEqual([]);
});

test('“Comprar” on a card: a company is told again what it was told at the start', async ({
  page,
  shop,
}) => {
  await logInAs(page, company);
  await openMice(page);
  const notice = page.getByText('Aviso importante:');
  await page.getByRole('button', { name: 'Entendi' }).click();
  await expect(notice).toBeHidden();
  await buttons(page).first().click();
  await expect(notice).toBeVisible();
  expect(shop.requests('/items')).toEqual([]);
});

test('“Comprar” on a card, an adult without a cart: he gets one, with one piece in it', async ({
  page,
  shop,
}) => {
  await logInAs(page, adult);
  await openMice(page);
  const name = (await buttons(page).first().getAttribute('aria-label'))!.replace('Comprar ', '');
  await buttons(page).first().dblclick();
  await expect(page).toHaveURL('/carrinho');
  await expect(page.getByText(name).filter({ visible: true })).toBeVisible();
  expect(shop.requests('/items')).toHaveLength(1);
});

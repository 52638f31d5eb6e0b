/*
 * Checks that an address is enough to restore a screen, whether it is reloaded, typed or reached
 * through the browser's history. A reload or `goto` discards the app's memory, so these tests use
 * them to leave it with only the URL and stored data.
 */
import { customers } from '../sandbox/customers/data/customers.ts';
import { expect, openAs, test } from './shopper.ts';
import { pressBack } from './steps/controls.ts';

test('Back to "/" after a reload shows the home', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Favoritos', exact: true }).click();
  await expect(page).toHaveURL(/\/favoritos$/);
  await page.reload();
  await expect(page.getByRole('main', { name: 'Favoritos' })).toBeVisible();
  // The entry for "/" predates the reload, so the running app has never shown it and must build
  // the home from the address alone.
  await page.goBack();
  await expect(page).toHaveTitle('Início | Norv');
  await expect(page.getByRole('main', { name: 'Início' })).toBeVisible();
  await page.goForward();
  await expect(page).toHaveTitle('Favoritos | Norv');
});

test('links from a reloaded checkout open the tabs', async ({ page, shop }) => {
  await openAs(page, shop, customers.adult, '/produto/701000');
  await page.getByRole('button', { name: 'Adicionar ao carrinho' }).first().click();
  await expect(page.getByRole('button', { name: 'Carrinho, 1 item' })).toBeVisible();

  // Loading the checkout directly makes it the first screen, with no tabs opened beneath it by
  // earlier navigation.
  await page.goto('/finalizar');
  await page.getByText('Editar Dados').click();
  await expect(page).toHaveURL(/\/conta$/);

  await page.goto('/finalizar/pagina/content_page/1');
  await page
    .getByRole('button', { name: /busca|pesquis|procur/i })
    .first()
    .click();
  await expect(page).toHaveURL(/\/busca$/);
  await pressBack(page);
  await expect(page).toHaveTitle('Início | Norv');
});

test('a category listing survives a reload', async ({ page }) => {
  await page.goto('/categorias');
  await page.getByRole('link', { name: 'Notebooks', exact: true }).click();
  await expect(page).toHaveURL(/\/categoria\/\d+$/);
  const address = page.url();
  const firstProduct = page.getByRole('button', { name: /^Favoritar/ }).first();
  // The label identifies the first product, so comparing it after the reload shows that the
  // listing starts with the same one.
  const label = await firstProduct.getAttribute('aria-label');

  await page.reload();
  await expect(firstProduct).toHaveAttribute('aria-label', label!);
  await expect(page).toHaveURL(address);
});

test('the address of an unknown category opens the category list', async ({ page }) => {
  await page.goto('/categoria/987654');
  await expect(page).toHaveURL(/\/categorias$/);
});

test('a typed address that needs a login asks a guest for it', async ({ page, shop }) => {
  const notice = page.getByText('Você precisa acessar sua conta!').filter({ visible: true });
  await page.goto('/mensagens');
  await expect(notice).toBeVisible();

  await openAs(page, shop, customers.adult, '/mensagens');
  // Waiting for this request comes first because `toBeHidden` would also pass on a page that has
  // not drawn anything yet.
  await expect.poll(() => shop.requests('AD/search')).not.toEqual([]);
  await expect(notice).toBeHidden();
  await expect(page).toHaveURL(/\/mensagens$/);
});

import type { Locator, Page } from '@playwright/test';
import { customers } from '../sandbox/customers/data/customers.ts';
import { expect, openAs, test } from './shopper.ts';

const PRODUCTS = '/yourviews?productIds';
const product = (page: Page) => page.getByText(/^Notebook Norv Zelo/);

const SCREENS: [path: string, route: string, content: (page: Page) => Locator][] = [
  ['/', '/homes/active', (page) => page.getByRole('group', { name: 'Destaques' })],
  ['/categorias', '/menu-categories', (page) => page.getByRole('link', { name: 'Notebooks' })],
  ['/favoritos', PRODUCTS, product],
  ['/sobre', '/brand-content/', (page) => page.getByText('Quem somos')],
  ['/produto/101000/ficha-tecnica', PRODUCTS, (page) => page.getByRole('rowheader')],
  ['/produto/101000/perguntas', '/question/', (page) => page.getByTestId('question')],
  ['/produto/101000/avaliacoes', '/fullreview', (page) => page.getByRole('article')],
  ['/comparar/101000-103000', PRODUCTS, product],
  ['/comparar/101000-103000/atributos', PRODUCTS, product],
];

for (const [path, route, content] of SCREENS) {
  test(`${path} offers a retry after a failed load`, async ({ page, shop }) => {
    await page.addInitScript(() => {
      const entry = { data: { id: '101000', data: '101000', categoriesIds: [] } };
      if (window === window.top) localStorage['@norvZuvido:wishlist'] = JSON.stringify([entry]);
    });
    shop.fault(route, { status: 500 });
    await openAs(page, shop, customers.adult, path);
    const retry = page.getByRole('button', { name: 'Tentar novamente' });
    await expect(retry).toBeVisible();
    await shop.settled();

    shop.fault(route, {});
    await retry.click();
    await expect(content(page).filter({ visible: true }).first()).toBeVisible();
    await expect(retry).toBeHidden();
  });
}

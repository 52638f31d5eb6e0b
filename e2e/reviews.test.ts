import type { Locator } from '@playwright/test';
import { customers } from '../sandbox/customers/data/customers.ts';
import { expectAccessible } from './accessibility.ts';
import { expect, logIn, refuseQuickLogin, test } from './shopper.ts';

const LOAD_ERROR = 'Ocorreu um erro ao carregar avaliações.';
const AI_SUMMARY = 'Resumo das avaliações gerado por IA';

async function expectLoaded(photo: Locator) {
  await photo.scrollIntoViewIfNeeded();
  await expect(photo.locator('img')).not.toHaveJSProperty('naturalWidth', 0);
}

test('a guest follows a theme to the reviews screen, pages through it and votes', async ({
  page,
  shop,
}) => {
  await refuseQuickLogin({ page });
  await page.goto('/produto/103000');
  const cards = page.getByRole('article');
  const theme = page.getByRole('checkbox', { name: 'Ruído' });
  await theme.click();
  await expect(cards.filter({ hasText: 'ventoinha' })).toHaveCount(3);
  await expectAccessible(page);

  await page.getByRole('link', { name: 'Ver todas as avaliações' }).click();
  await expect(page).toHaveURL('/produto/103000/avaliacoes');
  await expect(page.getByRole('button', { name: 'Ordenar' })).toBeVisible();
  await expect(theme).toBeChecked();
  await expect(cards.first()).toContainText('ventoinha');
  await page.getByRole('button', { name: 'Atualizar' }).click();
  await expect(theme).not.toBeChecked();
  await expect(cards.first()).toContainText('há 5 horas');
  await expectAccessible(page);

  const photo = page.getByRole('button', { name: /^Ampliar foto 1 de/ }).first();
  await expectLoaded(photo);
  await photo.click();
  await page.getByRole('button', { name: 'Fechar' }).click();

  await page.reload();
  const useful = cards.first().getByRole('button', { name: /Útil/ });
  await useful.click();
  await expect(page.getByText('Faça login para curtir a avaliação')).toBeVisible();
  await logIn(page, customers.adult);
  await expect(page.getByText('Faça login para curtir a avaliação')).toBeHidden();
  expect(shop.requests('reviewvote')).toEqual([]);
  await useful.dblclick();
  await expect(page.getByText('Agradecemos seu voto!')).toBeVisible();
  expect(shop.requests('reviewvote')).toHaveLength(1);

  await page.getByRole('button', { name: 'Carregar mais avaliações' }).click();
  await expect.poll(() => shop.requests('fullreview?page=2&count=5&orderBy=1').length).toBe(1);
});

test('each review source stands in for the other', async ({ page, shop }) => {
  const cards = page.getByRole('article');
  const firstFive = shop.state.reviews.of(shop.state.catalogue.byIds(['103000'])[0]!).slice(0, 5);
  firstFive[0]!.Review = '<b>Ótimo</b>';
  const photoCount = firstFive.flatMap(({ CustomerPhotos }) => CustomerPhotos ?? []).length;

  shop.fault('/ai/', { status: 500 });
  await page.goto('/produto/103000');
  await expect(cards).toHaveCount(3);
  await expect(cards.first()).toContainText('<b>Ótimo</b>');
  const photos = page.getByLabel('Fotos das avaliações').getByRole('button', { name: /^Ampliar/ });
  await expect(photos).toHaveCount(photoCount);
  await expectLoaded(photos.first());
  await shop.settled();
  await expect(page.getByText(AI_SUMMARY)).toBeHidden();
  await expect(page.getByText(/erro/)).toBeHidden();
  await page.getByRole('link', { name: 'Ver todas as avaliações' }).click();
  await expect(page.getByRole('button', { name: 'Carregar mais avaliações' })).toBeVisible();

  shop.reset();
  shop.fault('fullreview', { status: 500 });
  await page.goto('/produto/103000');
  await expect(page.getByText(LOAD_ERROR)).toBeVisible();
  await expect(cards).toHaveCount(3);
  await expect(page.getByText('Ainda não foram feitas avaliações para')).toBeVisible();
  await expect(page.getByText(AI_SUMMARY)).toBeHidden();
});

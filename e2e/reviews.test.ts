/*
 * Covers reading, voting on and writing product reviews. The first test goes from a product page
 * to the full list, the second makes each of two review sources fail in turn, and the third sends
 * a review from an order. The tests change the sandbox's live catalogue and reviews to tell apart
 * where a shown or sent value comes from, and count recorded requests to catch repeated or
 * premature calls.
 */
import type { Locator } from '@playwright/test';
import { customers } from '../sandbox/customers/data/customers.ts';
import { expectAccessible } from './accessibility.ts';
import { expect, logIn, openAs, test } from './shopper.ts';
import { pressBack } from './steps/controls.ts';

const LOAD_ERROR = 'Ocorreu um erro ao carregar avaliações.';
const AI_SUMMARY = 'Resumo das avaliações gerado por IA';

/**
 * naturalWidth is 0 until an image has loaded, and stays 0 for a broken one, so visibility alone
 * would not be enough. Scrolling first also triggers images that load lazily.
 */
async function expectLoaded(photo: Locator) {
  await photo.scrollIntoViewIfNeeded();
  await expect(photo.locator('img')).not.toHaveJSProperty('naturalWidth', 0);
}

test('a guest follows a theme to the reviews screen, pages through it and votes', async ({
  page,
  shop,
}) => {
  await page.goto('/produto/103000');
  const cards = page.getByRole('article');
  const theme = page.getByRole('checkbox', { name: 'Ruído' });
  await theme.click();
  await expect(cards.filter({ hasText: 'ventoinha' })).toHaveCount(3);
  await expectAccessible(page);

  await page.getByRole('link', { name: 'Ver todas as avaliações' }).click();
  await expect(page).toHaveURL('/produto/103000/avaliacoes');
  await expect(page.getByRole('button', { name: 'Ordenar' })).toBeVisible();
  // The theme chosen on the product page must carry over to this screen, until Atualizar clears
  // it.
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
  await expect(page.getByRole('button', { name: 'Compartilhar' })).toBeVisible();
  const useful = cards.first().getByRole('button', { name: /Útil/ });
  await useful.click();
  await expect(page.getByText('Faça login para curtir a avaliação')).toBeVisible();
  await logIn(page, customers.adult);
  await expect(page.getByText('Faça login para curtir a avaliação')).toBeHidden();
  // The tap made as a guest is not sent after the login; the customer has to vote again.
  expect(shop.requests('reviewvote')).toEqual([]);
  await useful.dblclick();
  await expect(page.getByText('Agradecemos seu voto!')).toBeVisible();
  expect(shop.requests('reviewvote')).toHaveLength(1);

  await page.getByRole('button', { name: 'Carregar mais avaliações' }).click();
  await expect.poll(() => shop.requests('fullreview?page=2&count=5&orderBy=1').length).toBe(1);
});

test('each review source stands in for the other', async ({ page, shop, allowConsole }) => {
  allowConsole(/^SmartRecommender: /);
  const cards = page.getByRole('article');
  // slice copies the list but not the reviews, so the edit below changes what the sandbox serves.
  // The markup must appear as plain text. Photos are counted over five reviews although three
  // cards show: 2, none and 1 would give 3.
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
  // The checks for hidden text would pass at once if they ran before the failed calls had been
  // handled.
  await shop.settled();
  await expect(page.getByText(AI_SUMMARY)).toBeHidden();
  await expect(page.getByText(/erro/)).toBeHidden();
  await page.getByRole('link', { name: 'Ver todas as avaliações' }).click();
  await expect(page.getByRole('button', { name: 'Carregar mais avaliações' })).toBeVisible();

  shop.reset();
  shop.fault('fullreview', { status: 500 });
  // The message is gone after some seconds, and the pictures can take longer.
  await page.goto('/produto/103000', { waitUntil: 'commit' });
  // With 'commit', goto returns before the page has loaded, so this check is already watching when
  // the short-lived message appears.
  await expect(page.getByText(LOAD_ERROR)).toBeVisible();
  await expect(cards).toHaveCount(3);
  await expect(page.getByText('Não foi possível carregar as avaliações.')).toBeVisible();
  await expect(page.getByText(AI_SUMMARY)).toBeHidden();
});

const PNG = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAMAAAABCAYAAAAb4BS0AAAAEElEQVR42mM4d+7cfwYoAAAjkgNqE1KxtQAAAABJRU5ErkJggg==',
  'base64',
);

test('a customer reviews a delivered product with two photos', async ({ page, shop }) => {
  const { email, record } = customers.manyOrders;
  // Exact names are case-sensitive, which keeps 'Avaliar Produto' in the orders apart from
  // 'Avaliar produto' on the reviews screen.
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const sent = () => shop.requests('review/insert').map(({ body }) => JSON.parse(body));
  const firstPages = () => shop.requests('fullreview?page=1&count=5&orderBy=1');
  await openAs(page, shop, { email }, '/pedidos');
  // The wheel scrolls what lies under the pointer, hence the move first. count does not wait, so
  // toPass repeats the scroll and the count until a button turns up.
  async function openReviews() {
    await page.mouse.move(180, 400);
    await expect(async () => {
      await page.mouse.wheel(0, 600);
      expect(await button('Avaliar Produto').count()).toBeGreaterThan(0);
    }).toPass();
    await button('Avaliar Produto').first().click();
  }
  await openReviews();
  await expect(page.getByRole('article').first()).toBeVisible();
  // A route starts with the method, so splitting 'GET /a/b/42/c' at the slashes gives 'GET ', 'a',
  // 'b', '42', and index 3 is the third path segment.
  const productId = firstPages()[0]!.route.split('/')[3]!;
  await expect.poll(() => shop.requests(`vozcliente?product_id=${productId}`).length).toBe(1);
  // The review must name the ordered item, whatever the catalogue says now.
  const product = shop.state.catalogue.byIds([productId])[0]!;
  // Must be read before the assignment below, which overwrites the name on this same object.
  const orderedName = product.productName;
  Object.assign(product, {
    productName: 'Nome novo',
    link: '/novo',
  });

  await button('Avaliar produto').click();
  await expect(page.getByText('Nome novo')).toBeVisible();
  const text = page.getByLabel('Escreva sua avaliação');
  await text.fill('  ');
  await button('Enviar avaliação').click();
  await expect(page.getByText('Por favor, escreva sua avaliação.')).toBeVisible();
  expect(sent()).toEqual([]);

  await page.getByRole('radio', { name: '4 estrelas' }).click();
  await text.fill('Chegou bem embalado.');
  const chooser = page.waitForEvent('filechooser');
  await button('Escolher fotos').click();
  const files = ['a.png', 'b.png'].map((name) => ({ name, mimeType: 'image/png', buffer: PNG }));
  await (await chooser).setFiles(files);
  await expect(page.getByRole('img', { name: 'Foto 2' })).toBeVisible();
  await expectAccessible(page);

  // The refusal arrives with status 200, so the app must look at HasErrors. The text has to
  // survive for the second attempt.
  shop.fault('review/insert', { status: 200, body: { HasErrors: true }, times: 1 });
  await button('Enviar avaliação').click();
  await expect(page.getByText('Você já realizou uma avaliação para esse produto!')).toBeVisible();
  await expect(text).toHaveValue('Chegou bem embalado.');
  await button('Enviar avaliação').click();

  const card = page.getByRole('article').filter({ hasText: 'Chegou bem embalado.' });
  await expectLoaded(card.getByRole('button', { name: 'Ampliar foto 2 de 2' }));
  expect(firstPages()).toHaveLength(2);
  // Skips the refused attempt, which was recorded first.
  const [, review] = sent();
  expect(review).toMatchObject({
    Rating: 4,
    CustomFields: [{ Values: ['Sim'] }],
    User: { Name: record.firstName, Email: email },
    Product: {
      ProductId: productId,
      Name: expect.stringContaining(orderedName),
      Url: expect.stringMatching(/\/p$/),
    },
  });
  // Both files have the same bytes, yet the review must hold two distinct entries.
  expect(new Set(review.CustomerPhotos).size).toBe(2);

  // The word boundary keeps page=10 from counting as page=1.
  const orderLists = () =>
    shop.requests('GET /admin/orders').filter(({ route }) => /page=1\b/.test(route)).length;
  const before = orderLists();
  await pressBack(page);
  await expect.poll(orderLists).toBe(before + 1);
  await expect(page.getByTestId('order-list')).toHaveJSProperty('scrollTop', 0);

  // A logout discards the draft.
  await openReviews();
  await button('Avaliar produto').click();
  await text.fill('Rascunho');
  await button('Mais').click();
  await button('Sair da conta').click();
  await expect(button('Fazer login')).toBeVisible();
  // Counts elements in the DOM, so a draft that was merely hidden would fail here.
  await expect(page.locator('textarea')).toHaveCount(0);
});

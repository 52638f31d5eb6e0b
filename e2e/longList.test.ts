import { expect, test } from './shopper.ts';

test('a long listing shows every product, mounts few at a time and is never blank', async ({
  page,
  shop,
}) => {
  await page.goto('/busca');
  await page.getByRole('textbox', { name: 'Pesquisar' }).fill('norv');
  await page.keyboard.press('Enter');
  const cards = page.getByRole('button', { name: /^Comprar / });
  await expect(cards.first()).toBeVisible();
  const expected = shop.state.catalogue.products.filter(({ brand }) => brand === 'Norv');
  expect(expected.length).toBeGreaterThan(60);

  const seen = new Set<string>();
  await page.mouse.move(180, 400);
  await expect(async () => {
    const { names, isBlank } = await cards.evaluateAll((all) => ({
      names: all.map((card) => card.getAttribute('aria-label')!),
      isBlank: [100, 200, 300, 400, 500, 600].every(
        (y) => !document.elementFromPoint(180, y)?.closest('[role=link], [role=button]'),
      ),
    }));
    names.forEach((name) => seen.add(name));
    expect.soft(names.length).toBeLessThanOrEqual(60);
    expect.soft(isBlank).toBe(false);
    await page.mouse.wheel(0, 1000);
    await expect(page.getByText('Você já viu todos os')).toBeInViewport({ timeout: 50 });
  }).toPass({ intervals: [50] });
  for (const { productName } of expected) expect(seen).toContain(`Comprar ${productName}`);
});

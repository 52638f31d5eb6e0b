/*
 * Searches for a brand and scrolls to the end of the results, collecting the label of every card
 * mounted on the way. The names are compared with the catalogue, and the largest number of cards
 * mounted at once must stay within a limit.
 */
import { expect, test } from './shopper.ts';

test('a long listing shows every product and mounts few at a time', async ({ page, shop }) => {
  await page.goto('/busca');
  await page.getByRole('textbox', { name: 'Pesquisar' }).fill('norv');
  await page.keyboard.press('Enter');
  const cards = page.getByRole('button', { name: /^Comprar / });
  await expect(cards.first()).toBeVisible();
  const expected = shop.state.catalogue.products.filter(({ brand }) => brand === 'Norv');
  // With 60 products or fewer, the limit on mounted cards below would hold even if all were
  // mounted.
  expect(expected.length).toBeGreaterThan(60);

  const seen = new Set<string>();
  let mostMounted = 0;
  await page.mouse.move(180, 400);
  await expect(async () => {
    // Scroll only as far as cards are mounted, so that a busy machine skips none.
    const names = await cards.evaluateAll((all) => {
      all.at(-1)?.scrollIntoView({ block: 'end' });
      return all.map((card) => card.getAttribute('aria-label')!);
    });
    names.forEach((name) => seen.add(name));
    mostMounted = Math.max(mostMounted, names.length);
    await page.mouse.wheel(0, 300);
    await expect(page.getByText('Você já viu todos os')).toBeInViewport({ timeout: 50 });
  }).toPass({ intervals: [50] });
  expect(mostMounted).toBeLessThanOrEqual(60);
  for (const { productName } of expected) expect(seen).toContain(`Comprar ${productName}`);
});

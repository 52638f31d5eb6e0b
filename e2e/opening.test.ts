/*
 * Opens the home and expects the `complaints` fixture to be empty.
 */
import { expect, test } from './shopper.ts';

test('the shop opens without a complaint', async ({ page, complaints }) => {
  await page.goto('/');
  await expect(page.getByText('Norv').first()).toBeVisible();
  expect(complaints).toEqual([]);
});

import { expect, type Page } from '@playwright/test';

/** The first button with exactly this name. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).first();

export const press = (page: Page, name: string | RegExp) => button(page, name).click();

export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

export async function fill(page: Page, fields: Record<string, string>) {
  for (const [name, text] of Object.entries(fields)) await field(page, name).fill(text);
}

/**
 * Presses the back arrow. The URL changes shortly before the former screen is hidden, and a click that
 * has found that screen's arrow would wait for it forever. So this looks for the arrow again.
 */
export async function pressBack(page: Page) {
  const arrow = page.getByRole('button', { name: 'Voltar', exact: true }).last();
  await expect(() => arrow.click({ trial: true, timeout: 1000 })).toPass();
  await arrow.click();
}

import type { Page } from '@playwright/test';

/** The first button with exactly this name. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).first();

export const press = (page: Page, name: string | RegExp) => button(page, name).click();

export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

export async function fill(page: Page, fields: Record<string, string>) {
  for (const [name, text] of Object.entries(fields)) await field(page, name).fill(text);
}

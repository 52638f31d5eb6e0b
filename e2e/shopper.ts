import { writeFile } from 'node:fs/promises';
import { test as base, expect, type Page } from '@playwright/test';
import { createSandbox, type Sandbox } from '../sandbox/createSandbox.ts';
import type { Customer } from '../sandbox/customers/data/customers.ts';

interface Fixtures {
  /** The back ends of this journey, put back to the start. */
  shop: Sandbox;
  /** What the app wrote to the console as an error or a warning. */
  complaints: string[];
}

export const test = base.extend<Fixtures, { worker: Sandbox }>({
  worker: [
    async ({}, provide) => {
      const sandbox = await createSandbox({ app: process.env.APP_DIR ?? 'dist' });
      await provide(sandbox);
      await sandbox.close();
    },
    { scope: 'worker' },
  ],
  shop: async ({ worker }, provide, info) => {
    worker.reset();
    await provide(worker);
    if (info.status === info.expectedStatus) return;
    // Beside the screenshot.
    const path = info.outputPath('requests.txt');
    await writeFile(
      path,
      worker.requests().map(({ route }) => `${route}\n`),
    );
    info.attachments.push({ name: 'what the back ends got', path, contentType: 'text/plain' });
  },
  baseURL: async ({ shop }, provide) => provide(shop.origin),
  complaints: async ({ page }, provide) => {
    const complaints: string[] = [];
    page.on('pageerror', (error) => complaints.push(String(error)));
    page.on('console', (message) => {
      // The browser itself notes every refused answer; whether that is a fault, the journey says.
      if (message.text().startsWith('Failed to load resource')) return;
      if (['error', 'warning'].includes(message.type())) complaints.push(message.text());
    });
    await provide(complaints);
  },
});

type Login = Pick<Customer, 'email' | 'password'>;

/** At the login page or sheet: types the login, with the keyboard alone. */
export async function logIn(page: Page, { email, password }: Login) {
  await page.getByLabel('E-mail').fill(email);
  await page.keyboard.press('Enter');
  await expect(page.getByLabel('Senha', { exact: true })).toBeFocused();
  await page.keyboard.type(password);
  await page.keyboard.press('Enter');
}

/** Opens the shop as a customer. */
export async function logInFirst(page: Page, login: Login) {
  await page.goto('/entrar');
  await logIn(page, login);
  await expect(page.getByRole('heading', { name: 'Identificação' })).toBeHidden();
}

/** Refuses what is offered after every login, before or after whatever else the customer is told. */
export function refuseQuickLogin({ page }: { page: Page }) {
  const offer = page.getByRole('dialog', { name: 'acessar a sua conta de forma mais rápida?' });
  const refuse = offer.getByRole('button', { name: 'Agora não' });
  // It may make room by itself, for a notice that matters more. One that stays is refused again.
  return page.addLocatorHandler(offer, () => refuse.click({ timeout: 1000 }).catch(() => {}), {
    noWaitAfter: true,
  });
}

export { expect };

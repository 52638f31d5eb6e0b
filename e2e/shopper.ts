import { test as base, expect, type Page } from '@playwright/test';
import { createSandbox, type Sandbox } from '../sandbox/createSandbox.ts';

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
    const body = worker.requests().map(({ route }) => route);
    await info.attach('what the back ends got', { body: body.join('\n') });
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

/** At the login page: types the login, with the keyboard alone. */
export async function logIn(page: Page, { email, password }: { email: string; password: string }) {
  await page.getByLabel('E-mail').fill(email);
  await page.keyboard.press('Enter');
  await expect(page.getByLabel('Senha', { exact: true })).toBeFocused();
  await page.keyboard.type(password);
  await page.keyboard.press('Enter');
}

/** Refuses what is offered after every login, before or after whatever else the customer is told. */
export const refuseQuickLogin = ({ page }: { page: Page }) =>
  page.addLocatorHandler(page.getByText('acessar a sua conta de forma mais rápida?'), () =>
    page.getByRole('button', { name: 'Agora não' }).click(),
  );

export { expect };

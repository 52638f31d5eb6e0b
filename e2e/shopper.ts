import { writeFile } from 'node:fs/promises';
import { test as base, expect, type Page } from '@playwright/test';
import { createSandbox, type Sandbox } from '../sandbox/createSandbox.ts';
import type { Customer } from '../sandbox/customers/data/customers.ts';

interface Fixtures {
  /** The sandbox of this journey, reset to its initial state. */
  shop: Sandbox;
  /**
   * A page error, console error or console warning fails every journey. A journey that provokes
   * a failure declares the console message that it expects: `allowConsole(/Erro ao carregar/)`.
   */
  allowConsole(...patterns: RegExp[]): void;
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
    const path = info.outputPath('requests.txt');
    await writeFile(
      path,
      worker.requests().map(({ route }) => `${route}\n`),
    );
    info.attachments.push({ name: 'requests', path, contentType: 'text/plain' });
  },
  baseURL: async ({ shop }, provide) => provide(shop.origin),
  allowConsole: [
    async ({ context }, provide) => {
      // Chromium logs every failed response; the journey decides whether one is a fault.
      const allowed = [/^Failed to load resource/];
      const pageErrors: string[] = [];
      const messages: string[] = [];
      context.on('weberror', (error) => pageErrors.push(String(error.error())));
      context.on('console', (message) => {
        if (['error', 'warning'].includes(message.type())) messages.push(message.text());
      });
      await provide((...patterns) => void allowed.push(...patterns));
      const unexpected = messages.filter((text) => !allowed.some((each) => each.test(text)));
      expect([...pageErrors, ...unexpected], 'page errors and console output').toEqual([]);
    },
    { auto: true },
  ],
});

type Login = Pick<Customer, 'email' | 'password'>;

/** Fills in and submits the login page or sheet, with the keyboard alone. */
export async function logIn(page: Page, { email, password }: Login) {
  await page.getByLabel('E-mail').fill(email);
  await page.keyboard.press('Enter');
  // The screens that are mounted below can have a password field, too.
  const focused = page.getByLabel('Senha', { exact: true }).and(page.locator(':focus'));
  await expect(focused).toBeVisible();
  await page.keyboard.type(password);
  await page.keyboard.press('Enter');
}

/** Logs in through the login page. Only for journeys that need the typed password afterwards. */
export async function logInFirst(page: Page, login: Login) {
  await page.goto('/entrar');
  await logIn(page, login);
  await expect(page.getByRole('heading', { name: 'Identificação' })).toBeHidden();
}

/** Opens `path` with a stored session. The token is stored once, so a logout survives a reload. */
export async function openAs(page: Page, shop: Sandbox, { email }: { email: string }, path = '/') {
  await page.addInitScript((token) => {
    if (window !== window.top || sessionStorage[`seeded ${token}`]) return;
    sessionStorage[`seeded ${token}`] = 'true';
    sessionStorage['@norvZuvido:token'] = token;
  }, shop.state.sessions.start(email));
  await page.goto(path);
}

/**
 * Does the work of the next request to `url`, but loses its response. The sandbox's `loseAnswer`
 * closes the connection, after which Chromium may send the request once more by itself.
 */
export const loseResponse = (page: Page, url: string) =>
  page.route(
    url,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );

export { expect };

/*
 * Serves the build in dist/ from a sandbox inside this process and photographs it with Playwright.
 * For each chosen scene, the loop at the end opens a new page with a customer's session, lets the
 * scene bring up its content, waits for things to settle and saves a PNG. The scenes share one
 * sandbox, so state that one changes stays for the next. Browser and sandbox are closed even when
 * a scene throws.
 */
import { chromium, type Page } from '@playwright/test';
import { attendantSays, recommendProduct, takeOver } from '../sandbox/chat/attendant.ts';
import { createSandbox } from '../sandbox/createSandbox.ts';
import { customers } from '../sandbox/customers/data/customers.ts';

// Writes the README's pictures from the web build in dist/: all of them, or those that are named.

const FOLDER = 'docs/screenshots';

const shop = await createSandbox({ app: 'dist' });
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });

async function send(page: Page, field: string, text: string) {
  await page.getByLabel(field).fill(text);
  await page.keyboard.press('Enter');
}

/** Each scene resolves once its content is on screen. */
const scenes: Record<string, (page: Page) => Promise<unknown>> = {
  async home(page) {
    await page.goto('/');
    await page.getByLabel('Destaques').waitFor();
  },
  async listing(page) {
    await page.goto('/categorias');
    await page.getByRole('link', { name: 'Notebooks', exact: true }).click();
    await page
      .getByRole('button', { name: /^Favoritar / })
      .first()
      .waitFor();
  },
  async product(page) {
    await page.goto('/produto/103000');
    await page
      .getByRole('heading', { name: /Alísio/ })
      .first()
      .waitFor();
  },
  async payment(page) {
    await page.goto('/produto/701000');
    await page.getByRole('button', { name: 'Comprar' }).first().click();
    await page.getByRole('checkbox', { name: /Expressa/ }).click();
    await page.getByRole('button', { name: 'Continuar' }).click();
    await page
      .getByText(/^Total R\$/)
      .first()
      .waitFor();
  },
  async orders(page) {
    await page.goto('/pedidos');
    await page.getByText('Detalhes da Compra').first().waitFor();
  },
  async chat(page) {
    await page.goto('/atendimento');
    await page.getByRole('button', { name: 'Ainda não comprei' }).click();
    await send(page, 'Informe seu nome', 'Bruno');
    await send(page, 'Informe seu telefone', '11912345678');
    await send(page, 'Envie uma mensagem', 'Qual notebook é bom para estudar?');
    // The queue notice shows that the conversation has reached the sandbox. Before that, the list
    // of chats read next could still be empty.
    await page.getByText('Você está na posição').waitFor();
    const chat = shop.state.chats[0]!;
    takeOver(chat);
    attendantSays(chat, 'Olá, Bruno! Sou a Camila.');
    // The attendant's side is played by calling the sandbox directly. The returned name is what
    // the page must show as a link, so the scene does not depend on which product is picked.
    const { productName } = recommendProduct(shop.state, chat, shop.origin);
    await page.getByRole('link', { name: productName }).waitFor();
  },
};

try {
  const named = process.argv.slice(2);
  for (const [name, open] of Object.entries(scenes)) {
    // Without arguments every scene runs; with `home chat` only those two do. A name that matches
    // no scene is ignored.
    if (named.length && !named.includes(name)) continue;
    const page = await browser.newPage({
      baseURL: shop.origin,
      viewport: { width: 360, height: 704 },
      hasTouch: true,
      locale: 'pt-BR',
      timezoneId: 'America/Sao_Paulo',
    });
    // Init scripts run before the page's own scripts, so the app finds the token at its first
    // start. They also run in embedded frames, which the comparison with `window.top` leaves out.
    // The token is passed as an argument because the function runs in the browser and cannot see
    // this file's variables.
    await page.addInitScript((token) => {
      if (window === window.top) sessionStorage['@norvZuvido:token'] = token;
    }, shop.state.sessions.start(customers.manyOrders.email));
    await open(page);
    // Long enough for the pictures to load and the transitions to end.
    await shop.settled(1000);
    const path = `${FOLDER}/${name}.png`;
    await page.screenshot({ path });
    console.log(`✓ ${path}`);
    await page.close();
  }
} finally {
  await browser.close();
  await shop.close();
}

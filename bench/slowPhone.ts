import type { Browser, CDPSession, Locator, Page } from '@playwright/test';
import { installProbes } from './probes.ts';

const KILOBITS = 1024 / 8;

export interface Phone {
  page: Page;
  devTools: CDPSession;
}

/** Opens a URL with an empty cache, on slow 4G and with the CPU throttled 4 times. */
export async function openOnSlowPhone(browser: Browser, address: string): Promise<Phone> {
  const context = await browser.newContext({
    viewport: { width: 360, height: 704 },
    hasTouch: true,
    locale: 'pt-BR',
    timezoneId: 'America/Sao_Paulo',
  });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 150,
    downloadThroughput: 1600 * KILOBITS,
    uploadThroughput: 750 * KILOBITS,
  });
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.addInitScript(installProbes);
  await page.goto(address);
  return { page, devTools };
}

/** Dispatches a raw touch: `locator.tap()` runs hit tests in the page during the measurement. */
export async function tap(target: Locator): Promise<void> {
  await target.scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await target.boundingBox())!;
  await target.page().touchscreen.tap(x + width / 2, y + height / 2);
}

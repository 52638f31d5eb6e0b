/*
 * Runs the browser tests in e2e in parallel, in a phone-sized touch viewport with Brazilian locale
 * and time zone. Without `CHROMIUM` in the environment, Playwright picks its own browser.
 */
import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.test.ts',
  outputDir: 'test-results',
  fullyParallel: true,
  // scripts/test.mjs prints every journey that needed its second try.
  retries: 1,
  timeout: 180_000,
  expect: { timeout: 30_000 },
  workers: '50%',
  reporter: [['list'], ['json', { outputFile: '.cache/journeys.json' }]],
  use: {
    viewport: { width: 360, height: 704 },
    hasTouch: true,
    locale: 'pt-BR',
    timezoneId: 'America/Sao_Paulo',
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: process.env.CHROMIUM },
  },
});

import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { step } from './steps.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

const onPath = () =>
  process.env.PATH.split(delimiter)
    .flatMap((folder) => NAMES.map((name) => join(folder, name)))
    .find(existsSync);

async function fromPlaywright() {
  const { chromium } = await import('@playwright/test');
  const path = chromium.executablePath();
  return existsSync(path) ? path : undefined;
}

/** Finds the browser for the journeys: the CHROMIUM variable, the PATH, or a download. */
export async function findBrowser() {
  const found = process.env.CHROMIUM || onPath() || (await fromPlaywright());
  if (found) return found;
  await step('fetching a browser', 'playwright', ['install', 'chromium']);
  const fetched = await fromPlaywright();
  if (fetched) return fetched;
  if (process.getuid?.() === 0) {
    await step('package lists', 'apt-get', ['update']);
    await step("Debian's Chromium", 'apt-get', ['install', '-y', 'chromium']);
  }
  const installed = onPath();
  if (!installed) console.log('Install Chromium, or name one in the setting CHROMIUM.');
  return installed;
}

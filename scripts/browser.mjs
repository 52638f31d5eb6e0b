/*
 * Finds a Chromium for the scripts that need one, trying what is already there before it downloads
 * anything. A path in CHROMIUM is taken as it is, while the other candidates must exist on disk.
 */
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { step } from './steps.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/**
 * The order of the names outranks that of the folders in PATH.
 */
const onPath = (names) =>
  names
    .flatMap((name) => process.env.PATH.split(delimiter).map((folder) => join(folder, name)))
    .find(existsSync);

async function fromPlaywright() {
  const { chromium } = await import('@playwright/test');
  // Playwright names the path even when the browser was never downloaded, hence the check.
  const path = chromium.executablePath();
  return existsSync(path) ? path : undefined;
}

/** Finds a browser: the CHROMIUM variable, the PATH, or a download. */
export async function findBrowser(names = NAMES) {
  const found = process.env.CHROMIUM || onPath(names) || (await fromPlaywright());
  if (found) return found;
  await step('fetching a browser', 'playwright', ['install', 'chromium']);
  const fetched = await fromPlaywright();
  if (fetched) return fetched;
  // Windows has no getuid, so the optional call skips this step there.
  if (process.getuid?.() === 0) {
    await step('package lists', 'apt-get', ['update']);
    await step("Debian's Chromium", 'apt-get', ['install', '-y', 'chromium']);
  }
  const installed = onPath(names);
  if (!installed) console.log('Install Chromium, or name one in the setting CHROMIUM.');
  return installed;
}

/** The browser for the journeys. The headless shell takes half the processor time. */
export const findTestBrowser = () => findBrowser(['chromium-headless-shell', ...NAMES]);

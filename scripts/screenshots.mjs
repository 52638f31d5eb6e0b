/*
 * Installs packages, finds a browser and builds the web app, then passes them on to the script
 * that takes the pictures.
 */
import { findBrowser } from './browser.mjs';
import { foreground, installPackages } from './steps.mjs';
import { buildWebApp } from './webApp.mjs';

await installPackages();
const CHROMIUM = await findBrowser();
const { ok } = await buildWebApp();
if (!CHROMIUM || !ok) process.exit(1);
foreground('node', ['scripts/screenshots.ts', ...process.argv.slice(2)], { CHROMIUM });

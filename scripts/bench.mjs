import { resolve } from 'node:path';
import { findBrowser } from './browser.mjs';
import { foreground, installPackages, must } from './steps.mjs';
import { buildWebApp, isFresh } from './webApp.mjs';

await installPackages();
const CHROMIUM = await findBrowser();
const { ok } = await buildWebApp();
if (!CHROMIUM || !ok) process.exit(1);

if (!isFresh('dist-android/metadata.json')) {
  await must('Android bundle', 'expo', ['export', '-p', 'android', '--output-dir', 'dist-android']);
}

const EMPTY_APP = '.cache/emptyApp';
if (!isFresh(`${EMPTY_APP}/metadata.json`, ['bench', 'app.config.ts', 'package.json'])) {
  const both = ['-p', 'web', '-p', 'android'];
  await must('empty app', 'expo', ['export', ...both, '--output-dir', EMPTY_APP], {
    EXPO_OVERRIDE_METRO_CONFIG: resolve('bench/metro.config.cjs'),
    EXPO_PUBLIC_FOLDER: 'bench/public', // This folder does not exist, so Expo's default page is used.
  });
}
foreground('node', ['bench/measure.ts'], { CHROMIUM });

/*
 * Builds what the benchmark compares, the real app and an empty one, each for the web and Android,
 * then starts the measuring script with the browser's path. The Android and empty exports are
 * skipped while isFresh accepts their earlier output.
 */
import { resolve } from 'node:path';
import { findBrowser } from './browser.mjs';
import { foreground, installPackages, must, PHONE_BUNDLE_ENV } from './steps.mjs';
import { buildWebApp, isFresh } from './webApp.mjs';

await installPackages();
const CHROMIUM = await findBrowser();
const { ok } = await buildWebApp();
if (!CHROMIUM || !ok) process.exit(1);

const androidTo = (folder) => ['export', '-p', 'android', '--output-dir', folder];

if (!isFresh('dist-android/metadata.json')) {
  await must('Android bundle', 'expo', androidTo('dist-android'), PHONE_BUNDLE_ENV);
}

const EMPTY_APP = '.cache/emptyApp';
const EMPTY_ANDROID = '.cache/emptyAndroidApp';
// This one file stands for both empty builds, so the Android export that writes it has to come
// last.
if (!isFresh(`${EMPTY_ANDROID}/metadata.json`, ['bench', 'app.config.ts', 'package.json'])) {
  const env = {
    EXPO_OVERRIDE_METRO_CONFIG: resolve('bench/metro.config.cjs'),
    EXPO_PUBLIC_FOLDER: 'bench/public', // This folder does not exist, so Expo's default page is used.
  };
  await must('empty app', 'expo', ['export', '-p', 'web', '--output-dir', EMPTY_APP], env);
  const phone = { ...env, ...PHONE_BUNDLE_ENV };
  await must('empty Android bundle', 'expo', androidTo(EMPTY_ANDROID), phone);
}
foreground('node', ['bench/measure.ts'], { CHROMIUM });

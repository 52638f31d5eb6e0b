import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { step } from './steps.mjs';

const SOURCES = ['src', 'public', 'index.ts', 'app.config.ts', 'metro.config.js', 'package.json'];
const START_LIMIT_KB = 300;

const newest = (path) =>
  statSync(path).isDirectory()
    ? Math.max(...readdirSync(path).map((name) => newest(join(path, name))))
    : statSync(path).mtimeMs;

/** Whether a build's marker file is newer than all of its sources. */
export function isFresh(built, sources = SOURCES) {
  if (process.env.SHOP_SETTINGS || !existsSync(built)) return false;
  return statSync(built).mtimeMs > Math.max(...[...sources, 'settings.sandbox.json'].map(newest));
}

/** Builds the browser app into dist/, unless a fresh one is there. */
export async function buildWebApp() {
  // Expo writes this file last, so an interrupted build has none.
  if (isFresh('dist/metadata.json')) return { ok: true };
  const result = await step('browser app', 'expo', ['export', '-p', 'web']);
  if (result.ok) preloadAppCode('dist');
  return result;
}

/** Checks how much JavaScript the browser app loads at its start, and says how to load less. */
export function checkStartSize() {
  const kb = startSize('dist');
  const isPreloaded = scriptsOf('dist').some((file) => file.includes('/registerApp-'));
  const ok = isPreloaded && kb <= START_LIMIT_KB;
  console.log(
    `${ok ? '✓' : '✗'} first load: ${kb} KB of gzipped JavaScript, limit ${START_LIMIT_KB}`,
  );
  if (!isPreloaded) {
    console.log(
      '  The app itself is missing: mend the search in preloadAppCode (scripts/webApp.mjs).',
    );
  } else if (!ok) {
    console.log(
      '  Load what the home does not need at its start with import(), as screenLoaders.ts does.',
    );
  }
  return { ok };
}

/** The gzip size of the scripts that index.html loads; the rest is loaded on demand. */
export function startSize(folder) {
  const bytes = scriptsOf(folder).map((file) => gzipSync(readFileSync(join(folder, file))).length);
  return Math.ceil(bytes.reduce((sum, size) => sum + size, 0) / 1024);
}

const scriptsOf = (folder) =>
  [...readFileSync(join(folder, 'index.html'), 'utf8').matchAll(/<script src="([^"]+)"/g)].map(
    ([, file]) => file,
  );

/**
 * The small entry script requests the home data and then imports the app's code (src/startUp).
 * Listing that code in index.html starts its download earlier. The added comment makes Chromium
 * compile it eagerly, since nearly all of it runs at once. The app also works without this step.
 */
function preloadAppCode(folder) {
  const page = join(folder, 'index.html');
  const first = scriptsOf(folder).at(-1);
  const [, list] =
    /(\["[^\]]*\/registerApp-[^\]]*\])/.exec(readFileSync(join(folder, first), 'utf8')) ?? [];
  if (!list) {
    console.warn(`! The app loads more slowly: ${first} has no list with registerApp.`);
    return;
  }
  const app = JSON.parse(list);
  for (const file of [first, ...app].map((name) => join(folder, name))) {
    writeFileSync(file, `//# allFunctionsCalledOnLoad\n${readFileSync(file, 'utf8')}`);
  }
  const tags = app.map((file) => `<script src="${file}" defer></script>`).join('');
  writeFileSync(page, readFileSync(page, 'utf8').replace('</body>', `${tags}</body>`));
}

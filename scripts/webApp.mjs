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

/** Whether a build, known by a file of it, is newer than everything it is made of. */
export function isFresh(built, sources = SOURCES) {
  if (process.env.SHOP_SETTINGS || !existsSync(built)) return false;
  return statSync(built).mtimeMs > Math.max(...[...sources, 'settings.sandbox.json'].map(newest));
}

/** Builds the browser app into dist/, unless a fresh one is there. */
export async function buildWebApp() {
  // Written last: a build that was broken off has none.
  if (!isFresh('dist/metadata.json')) {
    const result = await step('browser app', 'expo', ['export', '-p', 'web']);
    if (!result.ok) return result;
    nameAppCode('dist');
  }
  const kb = startSize('dist');
  console.log(`  first JavaScript of the browser app: ${kb} KB gzip (limit ${START_LIMIT_KB})`);
  return { ok: kb <= START_LIMIT_KB };
}

/** What the page itself loads; everything else comes when a screen asks for it. */
export function startSize(folder) {
  const bytes = scriptsOf(folder).map((file) => gzipSync(readFileSync(join(folder, file))).length);
  return Math.ceil(bytes.reduce((sum, size) => sum + size, 0) / 1024);
}

const scriptsOf = (folder) =>
  [...readFileSync(join(folder, 'index.html'), 'utf8').matchAll(/<script src="([^"]+)"/g)].map(
    ([, file]) => file,
  );

/**
 * The small first script asks the back ends for the home, and then for the app's own code
 * (src/startUp). Named in the page, that code is already on its way meanwhile. The comment has the
 * browser compile it as it comes: nearly all of it runs at once.
 */
export function nameAppCode(folder) {
  const page = join(folder, 'index.html');
  const first = scriptsOf(folder).at(-1);
  const [, list] = /(\["[^\]]*\/registerApp-[^\]]*\])/.exec(
    readFileSync(join(folder, first), 'utf8'),
  );
  const app = JSON.parse(list);
  for (const file of [first, ...app].map((name) => join(folder, name))) {
    writeFileSync(file, `//# allFunctionsCalledOnLoad\n${readFileSync(file, 'utf8')}`);
  }
  const tags = app.map((file) => `<script src="${file}" defer></script>`).join('');
  writeFileSync(page, readFileSync(page, 'utf8').replace('</body>', `${tags}</body>`));
}

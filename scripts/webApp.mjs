import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { step } from './steps.mjs';

const SOURCES = ['src', 'public', 'index.ts', 'app.config.ts', 'metro.config.js', 'package.json'];
const START_LIMIT_KB = 300;

const newest = (path) =>
  statSync(path).isDirectory()
    ? Math.max(...readdirSync(path).map((name) => newest(join(path, name))))
    : statSync(path).mtimeMs;

/** Builds the browser app into dist/, unless the one there is newer than everything it is made of. */
export async function buildWebApp() {
  const settings = process.env.SHOP_SETTINGS || 'settings.sandbox.json';
  const built = existsSync('dist/index.html') ? statSync('dist/index.html').mtimeMs : 0;
  if (!process.env.SHOP_SETTINGS && built > Math.max(...[...SOURCES, settings].map(newest))) {
    return { ok: true };
  }
  const result = await step('browser app', 'expo', ['export', '-p', 'web']);
  if (!result.ok) return result;
  const kb = startSize();
  console.log(`  first JavaScript of the browser app: ${kb} KB gzip (limit ${START_LIMIT_KB})`);
  return { ok: kb <= START_LIMIT_KB };
}

/** What the page itself loads; everything else comes when a screen asks for it. */
function startSize() {
  const page = readFileSync('dist/index.html', 'utf8');
  const files = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, src]) => join('dist', src));
  const bytes = files.map((file) => gzipSync(readFileSync(file)).length);
  return Math.ceil(bytes.reduce((sum, size) => sum + size, 0) / 1024);
}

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

/** Whether a build, known by a file of it, is newer than everything it is made of. */
export function isFresh(built, sources = SOURCES) {
  if (process.env.SHOP_SETTINGS || !existsSync(built)) return false;
  return statSync(built).mtimeMs > Math.max(...[...sources, 'settings.sandbox.json'].map(newest));
}

/** Builds the browser app into dist/, unless a fresh one is there. */
export async function buildWebApp() {
  if (!isFresh('dist/index.html')) {
    const result = await step('browser app', 'expo', ['export', '-p', 'web']);
    if (!result.ok) return result;
  }
  const kb = startSize('dist');
  console.log(`  first JavaScript of the browser app: ${kb} KB gzip (limit ${START_LIMIT_KB})`);
  return { ok: kb <= START_LIMIT_KB };
}

/** What the page itself loads; everything else comes when a screen asks for it. */
export function startSize(folder) {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const files = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, src]) => join(folder, src));
  const bytes = files.map((file) => gzipSync(readFileSync(file)).length);
  return Math.ceil(bytes.reduce((sum, size) => sum + size, 0) / 1024);
}

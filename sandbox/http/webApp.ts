import { createReadStream, existsSync, readFileSync, statSync } from 'node:fs';
import { extname, join, normalize } from 'node:path';
import { Readable } from 'node:stream';
import { brotliCompressSync, constants } from 'node:zlib';
import type { Handler } from 'hono';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.css': 'text/css',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.pdf': 'application/pdf',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.ico': 'image/x-icon',
};

function tryDecode(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}

/**
 * Scripts are compressed once with Brotli, as a web host would serve them. Quality 9 takes fifty times
 * as long as 8, and saves no more than 0.2 %.
 */
function packed(file: string): Uint8Array<ArrayBuffer> {
  const quality = { [constants.BROTLI_PARAM_QUALITY]: 8 };
  return new Uint8Array(brotliCompressSync(readFileSync(file), { params: quality }));
}

/** Serves the web build. A path that is not a file gets index.html. */
export function webApp(folder: string): Handler {
  const scripts = new Map<string, Uint8Array<ArrayBuffer>>();
  return (c) => {
    // A path that can't be decoded is left as it is.
    const path = join(folder, normalize(`/${tryDecode(c.req.path)}`));
    const file = existsSync(path) && statSync(path).isFile() ? path : join(folder, 'index.html');
    const hashed = file.includes('/_expo/') || file.includes('/assets/');
    const headers = {
      'content-type': TYPES[extname(file)] ?? 'application/octet-stream',
      'cache-control': hashed ? 'public, max-age=31536000, immutable' : 'no-cache',
    };
    if (hashed && extname(file) === '.js' && c.req.header('accept-encoding')?.includes('br')) {
      const script = scripts.get(file) ?? packed(file);
      scripts.set(file, script);
      return c.body(script, 200, { ...headers, 'content-encoding': 'br' });
    }
    return c.body(Readable.toWeb(createReadStream(file)) as ReadableStream, 200, headers);
  };
}

import type { IncomingMessage } from 'node:http';
import type { MiddlewareHandler } from 'hono';

// A page can neither send `Cookie` nor read `Set-Cookie`, so the web transport renames both
// (src/platform/http). This module renames them back before any back end sees the request.

export function unwrapCookie({ headers, rawHeaders }: IncomingMessage): void {
  const at = rawHeaders.findIndex((name) => name.toLowerCase() === 'x-cookie');
  if (at < 0) return;
  rawHeaders[at] = 'cookie';
  headers.cookie = rawHeaders[at + 1];
}

/** Also allows cross-origin calls from the live-reload server's port. */
export const browserCookies: MiddlewareHandler = async (c, next) => {
  const allow = {
    'access-control-allow-origin': c.req.header('origin') ?? '*',
    'access-control-allow-headers': c.req.header('access-control-request-headers') ?? '*',
    'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
    'access-control-expose-headers': 'x-set-cookie',
    'access-control-max-age': '600',
  };
  if (c.req.method === 'OPTIONS') return c.body(null, 204, allow);
  await next();
  const cookies = c.res.headers.getSetCookie();
  if (cookies.length) c.res.headers.set('x-set-cookie', JSON.stringify(cookies));
  for (const [name, value] of Object.entries(allow)) c.res.headers.set(name, value);
};

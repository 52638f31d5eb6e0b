import type { IncomingMessage } from 'node:http';
import type { MiddlewareHandler } from 'hono';

// A page may neither send `Cookie` nor read `Set-Cookie`, so the browser app renames both
// (src/platform/http). Here they turn back, before any back end looks.

export function unwrapCookie({ headers, rawHeaders }: IncomingMessage): void {
  const at = rawHeaders.findIndex((name) => name.toLowerCase() === 'x-cookie');
  if (at < 0) return;
  rawHeaders[at] = 'cookie';
  headers.cookie = rawHeaders[at + 1];
}

/** Lets the live-reload server's page call from its own port, too. */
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

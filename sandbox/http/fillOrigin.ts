import { Hono } from 'hono';

/**
 * Replaces "{origin}" in JSON responses with the origin that the caller used, which differs between
 * a phone and a browser.
 */
export const fillOrigin = () =>
  new Hono().use(async (c, next) => {
    await next();
    if (!c.res.headers.get('content-type')?.includes('json')) return;
    const text = await c.res.text();
    c.res = new Response(text.replaceAll('{origin}', new URL(c.req.url).origin), c.res);
  });

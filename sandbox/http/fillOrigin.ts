import { Hono } from 'hono';

/**
 * Replaces "{origin}" and "//{host}" in JSON responses with the address that the caller used, which
 * differs between a phone and a browser.
 */
export const fillOrigin = () =>
  new Hono().use(async (c, next) => {
    await next();
    if (!c.res.headers.get('content-type')?.includes('json')) return;
    const text = await c.res.text();
    const { origin, host } = new URL(c.req.url);
    const filled = text.replaceAll('{origin}', origin).replaceAll('//{host}', `//${host}`);
    c.res = new Response(filled, c.res);
  });

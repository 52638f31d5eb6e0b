import { Hono } from 'hono';

/**
 * Records name the shop's own pictures and pages as "{origin}/…". The answer carries the address
 * under which its caller reached the sandbox: a phone has another than a browser.
 */
export const fillOrigin = () =>
  new Hono().use(async (c, next) => {
    await next();
    if (!c.res.headers.get('content-type')?.includes('json')) return;
    const text = await c.res.text();
    c.res = new Response(text.replaceAll('{origin}', new URL(c.req.url).origin), c.res);
  });

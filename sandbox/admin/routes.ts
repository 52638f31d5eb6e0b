import { Hono } from 'hono';

/** The maker's admin back end: app version, logs, menus, contents. */
export function admin(): Hono {
  return (
    new Hono()
      .get('/super-app/app-version', (c) => c.json({ versions: { android: '2.30.0' } }))
      // Whoever opens a shared link without the app sees the shop in his browser.
      .get('/super-app/share/*', (c) => c.redirect(c.req.url.replace('/admin/', '/')))
      .post('/super-app/superapp-logs', (c) => c.body(null, 201))
  );
}

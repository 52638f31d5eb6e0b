import { Hono } from 'hono';

/** General routes of the admin back end: app version, share links and logs. */
export function admin(): Hono {
  return (
    new Hono()
      .get('/super-app/app-version', (c) => c.json({ versions: { android: '2.30.0' } }))
      // Without the app installed, a shared link opens the web build.
      .get('/super-app/share/*', (c) => c.redirect(c.req.url.replace('/admin/', '/')))
      .post('/super-app/superapp-logs', (c) => c.body(null, 201))
  );
}

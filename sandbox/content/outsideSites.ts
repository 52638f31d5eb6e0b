import { Hono } from 'hono';

const SITES = {
  '/norv-empresas': 'Norv Empresas',
  '/seguro-garantia-estendida': 'Seguro de garantia estendida',
  '/suporte-tecnico/chat': 'Chat do suporte técnico',
  '/whatsapp/:phone': 'WhatsApp',
};

/** Stand-ins for the web sites that the app links to. These paths would otherwise open the app. */
export function outsideSites(): Hono {
  const app = new Hono();
  for (const [path, title] of Object.entries(SITES)) {
    app.get(path, (c) =>
      c.html(`<!doctype html>
<html lang="pt-BR">
  <meta name="viewport" content="width=device-width" />
  <title>${title}</title>
  <body style="margin: 2rem; font: 1rem/1.5 sans-serif">
    <h1>${title}</h1>
    <p>Este site fica fora do aplicativo e não faz parte do ambiente de testes.</p>
  </body>
</html>`),
    );
  }
  return app;
}

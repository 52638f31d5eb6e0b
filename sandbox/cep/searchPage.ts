import { Hono } from 'hono';
import { ceps } from './data/ceps.ts';

/** The postal service's page for looking up a postal code. */
export const cepSearch = (): Hono =>
  new Hono().get('/', (c) =>
    c.html(`<!doctype html>
<html lang="pt-BR">
  <meta name="viewport" content="width=device-width" />
  <title>Busca CEP</title>
  <style>
    body { max-width: 40rem; margin: 2rem auto; padding: 0 1rem; font: 1rem/1.5 sans-serif }
    li { margin-bottom: 0.5rem }
  </style>
  <h1>Busca CEP</h1>
  <ul>
    ${ceps
      .map(({ cep, street, neighborhood, city, state }) => {
        const place = [street, neighborhood, `${city} – ${state}`].filter(Boolean).join(', ');
        return `<li><b>${cep}</b> ${place}</li>`;
      })
      .join('\n    ')}
  </ul>
</html>`),
  );

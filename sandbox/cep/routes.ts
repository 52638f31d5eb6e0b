/*
 * Imitates two public postal code services over the same table, each with its own field names and
 * its own answer to an unknown code.
 */
import { Hono } from 'hono';
import { ceps } from './data/ceps.ts';

const digitsOf = (cep: string) => cep.replace('-', '');
/**
 * Compares digits only, so "01001000" finds "01001-000".
 */
const find = (cep: string) => ceps.find((each) => digitsOf(each.cep) === digitsOf(cep));
const isCep = (text: string) => /^\d{5}-?\d{3}$/.test(text);

/** ViaCEP. An unknown postal code gives 200 with `erro`. */
export function viaCep(): Hono {
  return new Hono().get('/ws/:cep/json/', (c) => {
    const cep = c.req.param('cep');
    if (!isCep(cep)) return c.html('<h1>Erro 400</h1>', 400);
    const found = find(cep);
    // `erro` is the text 'true', not a boolean.
    if (!found) return c.json({ erro: 'true' });
    return c.json({
      cep: found.cep,
      logradouro: found.street,
      complemento: '',
      bairro: found.neighborhood,
      localidade: found.city,
      uf: found.state,
    });
  });
}

/** BrasilAPI. An unknown postal code gives 404. */
export function brasilApi(): Hono {
  return new Hono().get('/api/cep/v2/:cep', (c) => {
    const cep = c.req.param('cep');
    const found = find(cep);
    // The format check still matters after a match: "0100-1000" has the digits of a known code but
    // its hyphen is misplaced.
    if (!isCep(cep) || !found) {
      return c.json({ name: 'CepPromiseError', type: 'service_error' }, 404);
    }
    const { street, neighborhood, city, state } = found;
    return c.json({ cep: digitsOf(cep), state, city, neighborhood, street, service: 'correios' });
  });
}

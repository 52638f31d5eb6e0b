import { Hono } from 'hono';
import { allCustomers, digits } from './data/customers.ts';

/** The tax registry's records of the corporate customers. */
export function corporations(): Hono {
  return new Hono().get('/customer/corporation-data/:cnpj', (c) => {
    const company = allCustomers.find(
      ({ record }) => digits(record.corporateDocument) === c.req.param('cnpj'),
    );
    if (!company) return c.json({ message: 'CNPJ não encontrado' }, 404);
    const [{ street, number, neighborhood, city, state, postalCode }] = company.addresses as [
      (typeof company.addresses)[number],
    ];
    return c.json({
      corporateName: company.record.corporateName,
      tradeName: company.record.tradeName,
      address: { street, number, neighborhood, city, state, postalCode },
    });
  });
}

/*
 * Starts a sandbox from the command line and prints what a person needs to use it: its address,
 * customers, cards and vouchers. The printing waits for the server, so a failed start shows an
 * error instead of a list of logins.
 */
import { parseArgs } from 'node:util';
import { createSandbox, type Sandbox } from './createSandbox.ts';
import { testCards } from './payments/data/cards.ts';
import { allCustomers, MAILED_CODE, newcomer } from './customers/data/customers.ts';
import { createVouchers } from './checkout/data/vouchers.ts';

/**
 * All options arrive as strings, and parseArgs throws on one that isn't listed here.
 */
const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4100' },
    host: { type: 'string' },
    app: { type: 'string' },
    products: { type: 'string' },
  },
});

async function startOnFreePort(port: number): Promise<Sandbox> {
  try {
    const products = values.products ? Number(values.products) : undefined;
    return await createSandbox({
      port,
      host: values.host,
      app: values.app,
      products,
      autoplay: true,
    });
  } catch (error) {
    // Only a taken port leads to another try, one port higher; any other error ends the start.
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    console.log(`Port ${port} is taken, trying ${port + 1}.`);
    return startOnFreePort(port + 1);
  }
}

/**
 * The origin comes from the running sandbox, as its port may be higher than the one asked for.
 */
const { origin } = await startOnFreePort(Number(values.port));
console.log(`The shop is open at ${origin}`);

console.log('\nCustomers to log in with:');
for (const { email, password, who } of allCustomers) {
  console.log(`  ${email.padEnd(24)}${password.padEnd(12)}${who}`);
}
console.log(`To sign up: CPF ${newcomer.cpf}, born ${newcomer.birthDate}.`);
console.log(`The code in every e-mail is ${MAILED_CODE}.`);

console.log('\nCards to pay with, under any name and code, valid until any later month:');
for (const { number, brand, answer } of testCards) {
  // The lookahead needs a further digit, so no space follows the last group: "12345678" becomes
  // "1234 5678".
  console.log(`  ${number.replace(/\d{4}(?=\d)/g, '$& ')}  ${brand.padEnd(12)}${answer}`);
}
const codes = createVouchers().map(({ code, balance }) => `${code} (R$ ${balance})`);
console.log(`Gift vouchers: ${codes.join(', ')}.`);

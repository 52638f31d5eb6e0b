import { parseArgs } from 'node:util';
import { createSandbox, type Sandbox } from './createSandbox.ts';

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
    return await createSandbox({ port, host: values.host, app: values.app, products });
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    console.log(`Port ${port} is taken, trying ${port + 1}.`);
    return startOnFreePort(port + 1);
  }
}

const { origin } = await startOnFreePort(Number(values.port));
console.log(`The shop is open at ${origin}`);

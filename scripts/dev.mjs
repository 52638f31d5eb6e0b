import { spawn } from 'node:child_process';
import { resolve } from 'node:path';
import { foreground, installPackages } from './steps.mjs';

await installPackages();
const sandbox = spawn(resolve('node_modules/.bin/node'), ['sandbox/server.ts'], {
  stdio: ['ignore', 'pipe', 'inherit'],
});
process.on('exit', () => sandbox.kill());

// The sandbox prints its origin, which the live-reload build needs as its back end.
const origin = await new Promise((found) => {
  sandbox.stdout.on('data', (text) => {
    process.stdout.write(text);
    const [address] = String(text).match(/http:\/\/\S+/) ?? [];
    if (address) found(address);
  });
});
foreground('expo', ['start', '--web', ...process.argv.slice(2)], {
  CI: '',
  EXPO_PUBLIC_SANDBOX_ORIGIN: origin,
});

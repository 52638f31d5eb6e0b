/*
 * Installs packages, builds the web app and serves it with the sandbox server.
 */
import { foreground, installPackages } from './steps.mjs';
import { buildWebApp } from './webApp.mjs';

await installPackages();
const { ok } = await buildWebApp();
if (!ok) process.exit(1);
foreground('node', ['sandbox/server.ts', '--app', 'dist', ...process.argv.slice(2)]);

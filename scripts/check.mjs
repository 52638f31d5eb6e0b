/*
 * Installs the packages, then exits with 1 if any check fails.
 */
import { checks } from './checks.mjs';
import { installPackages } from './steps.mjs';

await installPackages();
const results = await checks();
process.exit(results.every(({ ok }) => ok) ? 0 : 1);

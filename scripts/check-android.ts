// Reads the Android project that `expo prebuild` wrote.
import { globSync, readFileSync } from 'node:fs';
import { manifestFaults } from './androidManifest.ts';

const libraries = globSync('node_modules/{*,@*/*}/android/src/main/AndroidManifest.xml').map(
  (file) => [file.slice('node_modules/'.length, file.indexOf('/android/')), read(file)],
);
const manifest = read('android/app/src/main/AndroidManifest.xml');

const faults = manifestFaults(manifest, Object.fromEntries(libraries));
for (const fault of faults) console.error(`The Android manifest ${fault}.`);
process.exitCode = faults.length ? 1 : 0;

function read(file: string): string {
  return readFileSync(file, 'utf8');
}

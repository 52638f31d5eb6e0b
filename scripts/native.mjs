import {
  cpSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { installPackages, step } from './steps.mjs';

// Checks what can be checked of the phone builds without Gradle and Xcode. It runs beside
// `npm test`, so it generates the native projects in a temporary folder, not in the checkout.

await installPackages();
const temporary = mkdtempSync(join(tmpdir(), 'norv-native-'));
const sandbox = { title: 'without keys', env: { SHOP_SETTINGS: resolve('settings.sandbox.json') } };
const withKeys = { title: 'with every key', env: { SHOP_SETTINGS: writeMadeUpSettings() } };

// Two bundles cover both platforms and both sets of settings.
const results = await Promise.all([
  bundle('android', withKeys),
  bundle('ios', sandbox),
  projects(sandbox),
  projects(withKeys),
]);
rmSync(temporary, { recursive: true });
const failed = results.filter(({ ok }) => !ok).length;
console.log(`${results.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);

function writeMadeUpSettings() {
  const write = (name, text) => {
    writeFileSync(join(temporary, name), text);
    return join(temporary, name);
  };
  const settings = readFileSync('settings.sandbox.json', 'utf8')
    .replaceAll('{origin}', 'https://norv.example')
    .replaceAll('{socket}', 'wss://norv.example');
  const keys = {
    FIREBASE_ANDROID_SERVICES_FILE: write('google-services.json', '{}'),
    FIREBASE_IOS_SERVICES_FILE: write('GoogleService-Info.plist', '<plist><dict/></plist>'),
    APP_EVENTS_APP_ID: '1234567890',
    APP_EVENTS_CLIENT_TOKEN: '1'.repeat(32),
    ATTRIBUTION_APP_TOKEN: 'madeup000000',
    SMARTLOOK_PROJECT_KEY: '1'.repeat(40),
  };
  // Metro only bundles files inside the project.
  const file = resolve('.cache/settings.made-up.json');
  mkdirSync('.cache', { recursive: true });
  writeFileSync(file, JSON.stringify({ ...JSON.parse(settings), ...keys }));
  return file;
}

async function bundle(platform, { title, env }) {
  const folder = `.cache/bundle-${platform}`;
  const name = `${platform} bundle ${title}`;
  // Gradle and Xcode bundle without the browser build's tree shaking.
  const plain = { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '0', EXPO_UNSTABLE_TREE_SHAKING: '0' };
  const args = ['export', '-p', platform, '--output-dir', folder, '--max-workers', '2'];
  const built = await step(name, 'expo', args, { ...env, ...plain });
  if (!built.ok) return built;
  return step(`contents of the ${name}`, 'node', ['scripts/native/checkBundle.ts', folder], env);
}

async function projects({ title, env }) {
  const root = join(temporary, title.replaceAll(' ', '-'));
  mkdirSync(root);
  // Prebuild rewrites package.json, so it gets a copy.
  for (const file of ['package.json', 'app.config.ts', 'react-native.config.js', 'firebase.json']) {
    cpSync(file, join(root, file));
  }
  for (const folder of ['node_modules', 'scripts', 'src']) {
    symlinkSync(resolve(folder), join(root, folder), 'junction');
  }
  const name = `android and ios projects ${title}`;
  const built = await step(name, 'expo', ['prebuild', root, '--no-install'], env);
  if (!built.ok) return built;
  return step(`contents of the ${name}`, 'node', ['scripts/native/checkProjects.ts', root], env);
}

import {
  cpSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { installPackages, PHONE_BUNDLE_ENV, step } from './steps.mjs';

// Checks what can be checked of the phone builds without Gradle and Xcode, and builds the Android app
// where the Android SDK is installed. It runs beside `npm test`, so it generates the native projects
// in a temporary folder, not in the checkout.

await installPackages();
const PROJECT_FILES = [
  'package.json',
  'index.ts',
  'app.config.ts',
  'react-native.config.js',
  'firebase.json',
];
const temporary = mkdtempSync(join(tmpdir(), 'norv-native-'));
const sandbox = { title: 'without keys', env: { SHOP_SETTINGS: resolve('settings.sandbox.json') } };
const withKeys = { title: 'with every key', env: { SHOP_SETTINGS: writeMadeUpSettings() } };

// Two bundles cover both platforms and both sets of settings. The Android one is JavaScript, which
// the last step runs; the iOS one is compiled to Hermes bytecode.
const results = await Promise.all([
  bundle('android', sandbox, ['--no-bytecode', '--no-minify']),
  bundle('ios', withKeys),
  projects(sandbox),
  projects(withKeys),
  step('package versions', 'expo', ['install', '--check']),
  step('android sources of the packages', 'node', ['scripts/native/checkPackages.ts']),
  patches(),
]);
if (process.env.ANDROID_HOME) {
  // One after the other: both compile the packages in the same folders.
  for (const settings of [sandbox, withKeys]) results.push(await androidApps(settings));
} else {
  console.log('– android apps with Gradle: left out, because ANDROID_HOME is not set');
}
const [androidBundle] = results;
if (androidBundle.ok) results.push(await purchase());
rmSync(temporary, { recursive: true });
const failed = results.filter(({ ok }) => !ok).length;
console.log(`${results.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);

function writeMadeUpSettings() {
  const write = (name, text) => {
    writeFileSync(join(temporary, name), text);
    return join(temporary, name);
  };
  const text = readFileSync('settings.sandbox.json', 'utf8')
    .replaceAll('{origin}', 'https://norv.example')
    .replaceAll('{socket}', 'wss://norv.example');
  const settings = JSON.parse(text);
  const keys = {
    FIREBASE_ANDROID_SERVICES_FILE: write('google-services.json', firebaseApp(settings)),
    FIREBASE_IOS_SERVICES_FILE: write('GoogleService-Info.plist', '<plist><dict/></plist>'),
    APP_EVENTS_APP_ID: '1234567890',
    APP_EVENTS_CLIENT_TOKEN: '1'.repeat(32),
    ATTRIBUTION_APP_TOKEN: 'madeup000000',
    SMARTLOOK_PROJECT_KEY: '1'.repeat(40),
  };
  // Metro only bundles files inside the project.
  const file = resolve('.cache/settings.made-up.json');
  mkdirSync('.cache', { recursive: true });
  writeFileSync(file, JSON.stringify({ ...settings, ...keys }));
  return file;
}

/** Gradle refuses a file without an app of this package name. */
function firebaseApp({ APP_PACKAGE }) {
  return JSON.stringify({
    project_info: { project_number: '1', project_id: 'norv-example' },
    client: [
      {
        client_info: {
          mobilesdk_app_id: '1:1:android:1',
          android_client_info: { package_name: APP_PACKAGE },
        },
        api_key: [{ current_key: 'made-up' }],
      },
    ],
    configuration_version: '1',
  });
}

/** Checks that the installed packages contain the changes in patches/. */
function patches() {
  const files = readdirSync('patches').map((name) => join('patches', name));
  return step('patches of the packages', 'git', ['apply', '--check', '--reverse', ...files]);
}

async function bundle(platform, { title, env }, options = []) {
  const folder = `.cache/bundle-${platform}`;
  const name = `${platform} bundle ${title}`;
  const args = ['export', '-p', platform, '--output-dir', folder, '--max-workers', '2', ...options];
  const built = await step(name, 'expo', args, { ...env, ...PHONE_BUNDLE_ENV });
  if (!built.ok) return built;
  return step(`contents of the ${name}`, 'node', ['scripts/native/checkBundle.ts', folder], env);
}

/** Has a time limit, because an app that blocks the engine never ends. */
function purchase() {
  const args = ['scripts/native/checkPurchase.ts', '.cache/bundle-android'];
  return step('a purchase in the android bundle', 'node', args, {}, 180_000);
}

function projectFolder(title) {
  return join(temporary, title.replaceAll(' ', '-'));
}

async function projects({ title, env }) {
  const root = projectFolder(title);
  mkdirSync(root);
  // Prebuild rewrites package.json, so it gets a copy.
  for (const file of PROJECT_FILES) cpSync(file, join(root, file));
  for (const folder of ['node_modules', 'scripts', 'src']) {
    symlinkSync(resolve(folder), join(root, folder), 'junction');
  }
  const name = `android and ios projects ${title}`;
  const built = await step(name, 'expo', ['prebuild', root, '--no-install'], env);
  if (!built.ok) return built;
  return step(`contents of the ${name}`, 'node', ['scripts/native/checkProjects.ts', root], env);
}

/** Builds the debug and the release app, without the JavaScript, which `bundle` checks. */
function androidApps({ title, env }) {
  const folder = join(projectFolder(title), 'android');
  const tasks = [':app:assembleDebug', ':app:assembleRelease'];
  const args = ['--no-daemon', '-p', folder, ...tasks, '-x', ':app:createBundleReleaseJsAndAssets'];
  return step(`android apps ${title}`, join(folder, 'gradlew'), args, env);
}

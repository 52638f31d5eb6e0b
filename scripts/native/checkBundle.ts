// Checks that the bundle that `expo export` wrote holds exactly the SDKs whose key is set.
import { globSync, readFileSync } from 'node:fs';
import { OUTSIDE_SERVICES } from '../outsideServices.ts';
import { loadSettings } from '../settings.ts';

/** Strings from each SDK's own code. */
const MARKERS: Record<keyof typeof OUTSIDE_SERVICES, string[]> = {
  firebase: ['messaging_message_received', 'app_store_subscription_renew'],
  appEvents: ['FBAppEventsLogger'],
  attribution: ['getAdidWithTimeout'],
  sessionRecording: ['SmartlookSensitiveView'],
};

const { settings } = loadSettings('.');
const [file] = globSync(`${process.argv[2]}/_expo/static/js/*/*.{hbc,js}`);
const bundle = readFileSync(file!);

for (const [name, { setting }] of Object.entries(OUTSIDE_SERVICES)) {
  const isOn = !!settings[setting as keyof typeof settings];
  for (const marker of MARKERS[name as keyof typeof MARKERS]) {
    if (bundle.includes(marker) === isOn) continue;
    console.error(`The bundle ${isOn ? 'lacks' : 'contains'} the SDK of ${name} (${marker}).`);
    process.exitCode = 1;
  }
}

/*
 * Tests the Android permission rules on small manifests built from the real permission lists, so
 * the correct one stays correct when those lists change. The table alters that manifest or adds a
 * linked library, and names the faults to expect.
 */
import { androidPermissions, blockedPermissions, manifestFaults } from './androidManifest';

const permissions = androidPermissions({});
const ask = (name: string, more = '') => `<uses-permission android:name="${name}"${more}/>`;
const good = `${permissions.map((name) => ask(name)).join('')}
  ${blockedPermissions.map((name) => ask(name, ' tools:node="remove"')).join('')}
  <application android:allowBackup="false"/>`;
const CONTACTS = 'android.permission.READ_CONTACTS';

// The order of the expected faults counts. Renaming CAMERA to X both adds an unknown permission
// and removes a needed one, so that case expects two.
test.each([
  ['that is correct', good, {}, []],
  ['with an extra permission', good + ask(CONTACTS), {}, [`asks for ${CONTACTS}`]],
  [
    'with a missing permission',
    good.replace('.CAMERA', '.X'),
    {},
    ['asks for android.permission.X', 'lacks android.permission.CAMERA'],
  ],
  [
    'with a library that adds a permission',
    good,
    { greedy: ask(CONTACTS) },
    [`lets greedy ask for ${CONTACTS}`],
  ],
  ['with a library whose permission is blocked', good, { camera: ask(blockedPermissions[0]!) }, []],
  [
    'that allows backups',
    good.replace('allowBackup="false"', ''),
    {},
    ['lets app data be backed up'],
  ],
])('a manifest %s', (_, manifest, libraries, faults) => {
  expect(manifestFaults(manifest, libraries, permissions)).toEqual(faults);
});

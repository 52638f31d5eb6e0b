/*
 * Runs manifestFaults on small made-up manifests, most of them the good one with a single change.
 * That one is built from the checker's own lists, so it follows them, but the rows rely on CAMERA
 * being allowed and READ_CONTACTS being in neither list.
 */
import { blockedPermissions, manifestFaults, permissions } from './androidManifest';

const ask = (name: string, more = '') => `<uses-permission android:name="${name}"${more}/>`;
const good = `${permissions.map((name) => ask(name)).join('')}
  ${blockedPermissions.map((name) => ask(name, ' tools:node="remove"')).join('')}
  <application android:allowBackup="false"/>`;
const CONTACTS = 'android.permission.READ_CONTACTS';

test.each([
  ['as meant', good, {}, []],
  ['asking too much', good + ask(CONTACTS), {}, [`asks for ${CONTACTS}`]],
  [
    'lacking one',
    good.replace('.CAMERA', '.X'),
    {},
    ['asks for android.permission.X', 'lacks android.permission.CAMERA'],
  ],
  ['of a greedy library', good, { greedy: ask(CONTACTS) }, [`lets greedy ask for ${CONTACTS}`]],
  ['of a refused library', good, { camera: ask(blockedPermissions[0]!) }, []],
  ['backed up', good.replace('allowBackup="false"', ''), {}, ['lets app data be backed up']],
  [
    'in clear text',
    `${good}<application android:usesCleartextTraffic="true"/>`,
    {},
    ['allows clear-text traffic'],
  ],
])('a manifest %s', (_, manifest, libraries, faults) => {
  // The order counts too: unexpected permissions come before lacking ones.
  expect(manifestFaults(manifest, libraries)).toEqual(faults);
});

/*
 * Checks the URLs that the app derives from its settings and the faults that `settingsFaults`
 * reports for unusable ones. The fault cases start from the sandbox settings, which the last test
 * shows to be free of faults, so whatever is reported comes from the values a case changes.
 */
import { settingsFaults } from '../../scripts/settings';
import sandboxSettings from '../../settings.sandbox.json';
import { environmentConstants } from './environmentConstants';

test('URLs have a trailing slash only where the services expect one', () => {
  expect(environmentConstants).toMatchObject({
    PROXY_API: `${sandbox.origin}/proxy`,
    VTEX_END_POINT: `${sandbox.origin}/store/api/`,
    CHATHUB_IA_NO_AUTH: `${sandbox.origin}/portal/prod/no-auth`,
    MERCHANT_NAME_LOWER: 'duvozuredare',
  });
});

// Each row replaces or adds one setting. The misspelt name adds an unknown key, and the
// well-formed https address passes its own check but then makes the services files required.
test.each([
  ['PROXY_API', undefined, 'PROXY_API is missing: expected an address beginning with https://'],
  ['PROXY_API', 'https://proxy.exemplo/', 'PROXY_API is malformed'],
  ['PROXY_API', 'http://proxy.exemplo', 'PROXY_API is malformed'],
  ['VTEX_URL', 'https://loja.exemplo', 'VTEX_URL is malformed'],
  ['PROXY_APY', 'https://proxy.exemplo', 'PROXY_APY is no setting'],
  ['PROXY_API', 'https://proxy.exemplo', 'SERVICES_FILE are required with real back ends'],
  ['APP_EVENTS_APP_ID', '123', 'APP_EVENTS_CLIENT_TOKEN is empty'],
  ['APP_EVENTS_CLIENT_TOKEN', '1'.repeat(32), 'APP_EVENTS_APP_ID is empty'],
])('a build with %s %p stops and says why', (name, value, fault) => {
  // The array has one element, so a bad value must produce exactly one fault.
  expect(settingsFaults({ ...sandboxSettings, [name]: value })).toEqual([
    expect.stringContaining(fault),
  ]);
});

test('a services file that does not exist stops the build', () => {
  // Any existing file satisfies the check for Android, which leaves the missing one as the only
  // fault.
  const files = {
    FIREBASE_ANDROID_SERVICES_FILE: 'package.json',
    FIREBASE_IOS_SERVICES_FILE: 'missing.plist',
  };
  expect(
    settingsFaults({ ...sandboxSettings, PROXY_API: 'https://proxy.exemplo/prod', ...files }),
  ).toEqual(['FIREBASE_IOS_SERVICES_FILE names a file that does not exist: missing.plist']);
});

test('the sandbox settings are accepted', () => {
  expect(settingsFaults(sandboxSettings)).toEqual([]);
});

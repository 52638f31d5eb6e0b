import { settingsFaults } from '../../scripts/settings';
import sandboxSettings from '../../settings.sandbox.json';
import { environmentConstants } from './environmentConstants';

test('addresses end as the services that join paths to them expect', () => {
  expect(environmentConstants).toMatchObject({
    PROXY_API: `${sandbox.origin}/proxy`,
    VTEX_END_POINT: `${sandbox.origin}/store/api/`,
    CHATHUB_IA_NO_AUTH: `${sandbox.origin}/portal/prod/no-auth`,
    MERCHANT_NAME_LOWER: 'duvozuredare',
  });
});

test.each([
  ['PROXY_API', undefined, 'PROXY_API is missing: expected an address beginning with https://'],
  ['PROXY_API', 'https://proxy.exemplo/', 'PROXY_API is malformed'],
  ['PROXY_API', 'http://proxy.exemplo', 'PROXY_API is malformed'],
  ['VTEX_URL', 'https://loja.exemplo', 'VTEX_URL is malformed'],
  ['PROXY_APY', 'https://proxy.exemplo', 'PROXY_APY is no setting'],
])('a build with %s %p stops and says why', (name, value, fault) => {
  expect(settingsFaults({ ...sandboxSettings, [name]: value })).toEqual([
    expect.stringContaining(fault),
  ]);
});

test('the sandbox settings, and real-looking ones, are accepted', () => {
  expect(settingsFaults(sandboxSettings)).toEqual([]);
  expect(settingsFaults({ ...sandboxSettings, PROXY_API: 'https://proxy.exemplo/prod' })).toEqual(
    [],
  );
});

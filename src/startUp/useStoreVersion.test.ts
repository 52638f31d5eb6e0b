import { renderHook } from '@testing-library/react-native';
import { useStoreVersion } from './useStoreVersion';

jest.mock('@/platform/isIos', () => ({ IS_IOS: true }));

test.each([
  [{ android: '99.0.0' }, false],
  [{ android: '99.0.0', ios: '2.30.0' }, false],
  [{ android: '2.30.0', ios: '99.0.0' }, true],
])('with %j published, an iPhone must update: %s', async (versions, mustUpdate) => {
  sandbox.fault('app-version', { status: 200, body: { versions } });
  const { result } = await renderHook(useStoreVersion);
  await sandbox.settled();
  expect(result.current).toBe(mustUpdate);
});

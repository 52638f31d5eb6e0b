import { PermissionsAndroid, Platform } from 'react-native';
import { askStoragePermission } from '.';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['13', 'denied', 'denied', true],
  ['12', 'granted', 'granted', true],
  ['12', 'granted', 'never_ask_again', true],
  ['8.1.0', 'never_ask_again', 'granted', true],
  ['10', 'granted', 'denied', false],
  ['10', 'never_ask_again', 'never_ask_again', false],
])('Android %s, read %s, write %s: %s', async (Release, read, write, isAllowed) => {
  jest.spyOn(Platform, 'constants', 'get').mockReturnValue({ Release } as never);
  const request = jest.spyOn(PermissionsAndroid, 'requestMultiple').mockResolvedValue({
    'android.permission.READ_EXTERNAL_STORAGE': read,
    'android.permission.WRITE_EXTERNAL_STORAGE': write,
  } as never);
  expect(await askStoragePermission()).toBe(isAllowed);
  expect(request).toHaveBeenCalledTimes(Release === '13' ? 0 : 1);
});

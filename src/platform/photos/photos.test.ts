import { device } from '../../../test/device';
import { photos } from '.';

test('taking a photo asks for the camera permission first', async () => {
  expect(await photos.take()).toMatchObject({ uri: 'file:///photo.jpg' });
  device.refuse('photos.cameraPermission');
  await expect(photos.take()).rejects.toThrow('Camera permission denied');
});

test('a double tap opens one picker', async () => {
  expect(await Promise.all([photos.pick(), photos.pick()])).toMatchObject([[{}], []]);
  expect(await photos.pick()).toHaveLength(1);
});

test('a photo of the library arrives as JPEG', async () => {
  expect(await photos.pick()).toMatchObject([{ type: 'image/jpeg' }]);
});

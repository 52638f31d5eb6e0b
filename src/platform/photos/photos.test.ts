import { device } from '../../../test/device';
import { photos } from '.';

test('taking a photo asks for the camera permission first', async () => {
  expect(await photos.take()).toMatchObject({ uri: 'file:///photo.jpg' });
  device.refuse('photos.cameraPermission');
  await expect(photos.take()).rejects.toThrow('Camera permission denied');
});

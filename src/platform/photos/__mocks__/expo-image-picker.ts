import { nativeCall } from '../../../../test/device';

// Jest stand-in: the customer picks or takes one photo. As on iOS, the camera needs its permission.
const photo = { uri: 'file:///photo.jpg', fileName: 'photo.jpg', mimeType: 'image/jpeg' };
const ask = nativeCall('photos.cameraPermission', () => true);
let granted = false;

export const CameraType = { back: 'back' };
export async function requestCameraPermissionsAsync() {
  granted = await ask().catch(() => false);
  return { granted };
}
export const launchCameraAsync = nativeCall('photos.camera', () => {
  if (!granted) throw new Error('Missing camera permission');
  return { assets: [photo] };
});
export const launchImageLibraryAsync = nativeCall('photos.library', () => ({ assets: [photo] }));

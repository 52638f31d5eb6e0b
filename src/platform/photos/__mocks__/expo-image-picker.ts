import type { ImagePickerOptions } from 'expo-image-picker';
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
/** As on an iPhone, a photo of the library is a HEIC file unless the app asks for a conversion. */
export const UIImagePickerPreferredAssetRepresentationMode = { Compatible: 'compatible' };
export const launchImageLibraryAsync = nativeCall(
  'photos.library',
  ({ preferredAssetRepresentationMode: format }: ImagePickerOptions) => ({
    assets: [format === 'compatible' ? photo : { ...photo, mimeType: 'image/heic' }],
  }),
);

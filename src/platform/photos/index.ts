import type { ImagePickerAsset, ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';

export interface Photo {
  /** Where the device keeps it; good for showing and for uploading. */
  uri: string;
  name?: string;
  /** In bytes, where the device says so. */
  size?: number;
  /** "image/jpeg" and the like. */
  type?: string;
  /** Only when asked for. */
  base64?: string;
}

const toPhoto = ({ uri, fileName, fileSize, mimeType, base64 }: ImagePickerAsset): Photo => ({
  uri,
  name: fileName ?? undefined,
  size: fileSize,
  type: mimeType,
  base64: base64 ?? undefined,
});

const toPhotos = ({ assets }: ImagePickerResult) => (assets ?? []).map(toPhoto);

interface Wanted {
  /** 1 leaves the photo as it is. */
  quality?: number;
  base64?: boolean;
}

/** Both give no photo when the shopper changes their mind, and fail when nothing could open. */
export const photos = {
  /** From the device's own picker, which needs no permission. `limit` 0 sets none. */
  async pick({ limit = 1, ...wanted }: Wanted & { limit?: number } = {}): Promise<Photo[]> {
    const { launchImageLibraryAsync } = await import('expo-image-picker');
    const options: ImagePickerOptions = { mediaTypes: 'images', quality: 1, ...wanted };
    const several = { allowsMultipleSelection: limit !== 1, selectionLimit: limit };
    return toPhotos(await launchImageLibraryAsync({ ...options, ...several }));
  },

  /** With the back camera. A computer offers its files instead. */
  async take(wanted: Wanted = {}): Promise<Photo | undefined> {
    const { CameraType, launchCameraAsync, requestCameraPermissionsAsync } =
      await import('expo-image-picker');
    const { granted } = await requestCameraPermissionsAsync();
    if (!granted) throw new Error('Camera permission denied');
    const options = { cameraType: CameraType.back, quality: 1, ...wanted };
    return toPhotos(await launchCameraAsync(options))[0];
  },
};

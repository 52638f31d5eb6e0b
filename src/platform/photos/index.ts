import type { ImagePickerAsset, ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';
import { clock } from '@/utils/clock';

export interface Photo {
  /** A local URI, usable for display and upload. */
  uri: string;
  name?: string;
  /** In bytes, when the device reports it. */
  size?: number;
  /** "image/jpeg" and the like. */
  type?: string;
  /** In pixels. */
  width?: number;
  height?: number;
  /** Only when asked for. */
  base64?: string;
}

const toPhoto = ({
  uri,
  fileName,
  fileSize,
  mimeType,
  width,
  height,
  base64,
}: ImagePickerAsset): Photo => ({
  uri,
  name: fileName ?? undefined,
  size: fileSize,
  type: mimeType,
  width,
  height,
  base64: base64 ?? undefined,
});

const toPhotos = ({ assets }: ImagePickerResult) => (assets ?? []).map(toPhoto);

interface PhotoOptions {
  /** 1 leaves the photo as it is. */
  quality?: number;
  base64?: boolean;
}

const DOUBLE_TAP_MS = 1000;
/** When the picker that is still open was opened. */
let openedAt = -Infinity;

/** Both return no photo when the customer cancels, and reject when picker or camera can't open. */
export const photos = {
  /** From the device's own picker, which needs no permission. `limit` 0 sets none. */
  async pick({ limit = 1, ...photoOptions }: PhotoOptions & { limit?: number } = {}): Promise<
    Photo[]
  > {
    // A double tap would open a second picker over the first, whose photos would then be lost.
    if (clock.now() - openedAt < DOUBLE_TAP_MS) return [];
    openedAt = clock.now();
    const { launchImageLibraryAsync, UIImagePickerPreferredAssetRepresentationMode: Formats } =
      await import('expo-image-picker');
    const options: ImagePickerOptions = {
      mediaTypes: 'images',
      quality: 1,
      // An iPhone stores photos as HEIC, which the back ends take for JPEG.
      preferredAssetRepresentationMode: Formats.Compatible,
      ...photoOptions,
    };
    const several = { allowsMultipleSelection: limit !== 1, selectionLimit: limit };
    return launchImageLibraryAsync({ ...options, ...several })
      .then(toPhotos)
      .finally(() => (openedAt = -Infinity));
  },

  /** With the back camera. A computer offers its files instead. */
  async take(photoOptions: PhotoOptions = {}): Promise<Photo | undefined> {
    const { CameraType, launchCameraAsync, requestCameraPermissionsAsync } =
      await import('expo-image-picker');
    const { granted } = await requestCameraPermissionsAsync();
    if (!granted) throw new Error('Camera permission denied');
    const options = { cameraType: CameraType.back, quality: 1, ...photoOptions };
    return toPhotos(await launchCameraAsync(options))[0];
  },
};

import { Image } from 'react-native';

/** The size of a remote picture in pixels. */
export const naturalSize = (uri: string) =>
  new Promise<{ width: number; height: number }>((resolve, reject) => {
    Image.getSize(uri, (width, height) => resolve({ width, height }), reject);
  });

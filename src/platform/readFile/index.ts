import { File } from 'expo-file-system';
import type { ReadAsBase64 } from './types';

/** The library's web types omit this member. */
type Readable = File & { base64(): Promise<string> };

export const readAsBase64 = (async (uri) =>
  (new File(uri) as Readable).base64()) satisfies ReadAsBase64;

import { File, Paths } from 'expo-file-system';
import type { OpenFile } from './types';

/** The library's web types omit these members. */
interface Writable {
  write(content: string, options: { encoding: 'base64' }): Promise<void>;
}

export const openFile: OpenFile = async ({ name, type, base64 }) => {
  const path = name.split(/[/\\]/).pop() || 'arquivo';
  const file = new File(Paths.cache, path) as File & Writable;
  await file.write(base64, { encoding: 'base64' });
  await File.preview(file, { mimeType: type });
};

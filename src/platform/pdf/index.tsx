import { Asset } from 'expo-asset';
import { File, Paths } from 'expo-file-system';
import { useState } from 'react';
import PdfRendererView from 'react-native-pdf-renderer';
import { Fallback } from '../Fallback';
import type { Pdf } from './types';
import { printError } from '@/utils/printError';

/** The library's web types omit these members. */
type NativeFile = File & {
  uri: string;
  copy(to: File, options: { overwrite: boolean }): Promise<void>;
  write(content: string, options: { encoding: 'base64' }): Promise<void>;
  delete(): void;
};

const copyBundledPdf: Pdf['copyBundledPdf'] = async (asset, name) => {
  const { localUri } = await Asset.fromModule(asset).downloadAsync();
  const original = new File(localUri!) as NativeFile;
  const copy = new File(Paths.document, name) as NativeFile;
  await original.copy(copy, { overwrite: true });
  return copy.uri;
};

let previews = 0;

/** The renderer reads only files. */
const fromBase64: Pdf['fromBase64'] = async (base64) => {
  const file = new File(Paths.cache, `preview-${++previews}.pdf`) as NativeFile;
  await file.write(base64, { encoding: 'base64' });
  function release(): void {
    try {
      file.delete();
    } catch {
      // The system may have emptied the cache already.
    }
  }
  return { uri: file.uri, release };
};

/** Draws the pages. A document that the renderer refuses is offered to the device's viewer. */
const PdfView: Pdf['PdfView'] = ({ source, title }) => {
  const [refused, setRefused] = useState<string>();
  if (!source) return null;
  if (source !== refused) {
    return <PdfRendererView source={source} onError={() => setRefused(source)} />;
  }
  const open = () =>
    File.preview(new File(source), { mimeType: 'application/pdf' }).catch((error) =>
      printError('Error opening a document:', error),
    );
  return <Fallback button={`Abrir ${title}`} onPress={open} />;
};

export const pdf: Pdf = { copyBundledPdf, fromBase64, PdfView };

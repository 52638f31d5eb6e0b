import { Asset } from 'expo-asset';
import type { Pdf } from './types';

export const pdf: Pdf = {
  // A browser has no folder for it, and needs none.
  copyBundledPdf: async (asset) => Asset.fromModule(asset).uri,

  PdfView: ({ source, title }) =>
    source ? <iframe src={source} title={title} style={{ flex: 1, border: 0 }} /> : null,
};

import { Asset } from 'expo-asset';
import type { Pdf } from './types';

export const pdf: Pdf = {
  // A browser shows the asset from its URL, without a copy.
  copyBundledPdf: async (asset) => Asset.fromModule(asset).uri,

  PdfView: ({ source, title }) =>
    source ? <iframe src={source} title={title} style={{ flex: 1, border: 0 }} /> : null,
};

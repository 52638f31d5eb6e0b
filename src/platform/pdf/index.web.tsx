import { Asset } from 'expo-asset';
import type { Pdf } from './types';

export const pdf: Pdf = {
  // A browser shows the asset from its URL, without a copy.
  copyBundledPdf: async (asset) => Asset.fromModule(asset).uri,

  async fromBase64(base64) {
    // Without a viewer, as on most phones' browsers, a frame would start a download.
    if (navigator.pdfViewerEnabled === false) throw new Error('The browser has no PDF viewer');
    const bytes = Uint8Array.from(atob(base64), (sign) => sign.charCodeAt(0));
    // The fixed type keeps the content from being run as a page of the app's origin.
    const uri = URL.createObjectURL(new Blob([bytes], { type: 'application/pdf' }));
    return { uri, release: () => URL.revokeObjectURL(uri) };
  },

  PdfView: ({ source, title }) =>
    source ? <iframe src={source} title={title} style={{ flex: 1, border: 0 }} /> : null,
};

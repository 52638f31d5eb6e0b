import type { ComponentType } from 'react';

export interface Pdf {
  /** Makes a bundled PDF (the result of `require`) available for display and returns its URI. */
  copyBundledPdf(asset: number | string, name: string): Promise<string>;
  /** Makes Base64 content available for display. Call `release` when it is no longer shown. */
  fromBase64(base64: string): Promise<{ uri: string; release(): void }>;
  /** Fills its parent. Renders nothing without a source. */
  PdfView: ComponentType<{ source?: string; title: string }>;
}

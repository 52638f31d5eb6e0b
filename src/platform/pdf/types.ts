import type { ComponentType } from 'react';

export interface Pdf {
  /**
   * Puts a document that ships with the app (as `require` names it) where it can be shown from, and
   * gives its address there.
   */
  copyBundledPdf(asset: number | string, name: string): Promise<string>;
  /** Shows a document in the space that it is given; nothing until there is a source. */
  PdfView: ComponentType<{ source?: string; title: string }>;
}

/** The URL of a catalogue image at the given size. "auto" keeps the aspect ratio. */
export function resizeProductImage<Url>(
  url: Url,
  width: number,
  height: number | 'auto',
): Url | string {
  if (typeof url !== 'string') return url;
  return url.replace(
    /(\/arquivos\/ids\/\d+)(-(\d+|auto)-(\d+|auto))?/,
    (_, image) =>
      `${image}-${Math.round(width)}-${height === 'auto' ? height : Math.round(height)}`,
  );
}

export const handleImgURL = (url: string): string =>
  url.includes('https') ? url : url.replace('http', 'https');

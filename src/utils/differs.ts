/** Back ends mask what not everybody may read: "m***@e***", "Av***". */
export const isMasked = (value: unknown): boolean => String(value).includes('**');

const isReadable = (value: unknown) => (value ?? '') !== '' && !isMasked(value);

/** The same text for "01310-100" and "01310100", and for "Rua Sé" and "RUA  SE". */
const comparable = (value: unknown) =>
  String(value)
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/\s+/g, ' ')
    .trim()
    .replace(/^(\d{5})-(\d{3})$/, '$1$2')
    .toLowerCase();

/**
 * Whether two values prove to be different. A value that is missing or masked, or written in another
 * format, proves nothing.
 */
export const differs = (one: unknown, other: unknown): boolean =>
  isReadable(one) && isReadable(other) && comparable(one) !== comparable(other);

const NAMES = String.raw`(?:token|cookie|passw|pass(?![a-z])|senha|secret|credential|authorization|signature|api[-_]?key|access[-_]?key|cvv|card[-_]?number|holder[-_]?name|due[-_]?date|(?:validation|security)[-_]?code)`;
const SECRET_NAME = new RegExp(NAMES, 'i');

// Masks the value and keeps the name in `"password":"…"`, `token=…` and cookies. The closing quote
// is optional, because the text may be truncated inside the value.
const NAMED_SECRET = new RegExp(
  String.raw`(${NAMES}[\w.-]*\\?["']?\s*[:=]\s*)(\\".*?\\"|"(?:\\.|[^"\\])*"?|'[^']*'?|[^\s&;,}]+)`,
  'gi',
);
const CREDENTIALS = /\b(bearer|basic) +[\w.~+/=-]{8,}/gi;
/** Matches a JWT anywhere in the text. */
const SIGNED_TOKEN = /eyJ[\w-]+\.[\w-]+(\.[\w-]*)?/g;

const starred = (text: string): string =>
  text.replace(CREDENTIALS, '$1 ***').replace(SIGNED_TOKEN, '***').replace(NAMED_SECRET, '$1***');

/**
 * Returns a JSON-safe copy of a string or data with every secret masked, for reports that leave the
 * device. It accepts any shape, including circular references.
 */
export function withoutSecrets<Data>(data: Data): Data {
  const seen = new Set<unknown>();
  const json = JSON.stringify(data, (name, value) => {
    if (value === null || value === undefined) return value;
    if (SECRET_NAME.test(name)) return '***';
    if (typeof value === 'string') return starred(value);
    if (typeof value === 'bigint') return String(value);
    if (typeof value !== 'object') return value;
    if (seen.has(value)) return '[seen above]';
    seen.add(value);
    return value;
  });
  return json && JSON.parse(json);
}

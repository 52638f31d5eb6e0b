const NAMES = String.raw`(?:token|cookie|passw|pass(?![a-z])|senha|secret|credential|authorization|signature|api[-_]?key|access[-_]?key|cvv|card[-_]?number|holder[-_]?name|due[-_]?date|(?:validation|security)[-_]?code)`;
const SECRET_NAME = new RegExp(NAMES, 'i');

// `"password":"…"`, `token=…`, `VtexIdclientAutCookie_loja=…`: the name stays, the value goes.
// A text may have been cut within the value, so its closing quote is not waited for.
const NAMED_SECRET = new RegExp(
  String.raw`(${NAMES}[\w.-]*\\?["']?\s*[:=]\s*)(\\".*?\\"|"(?:\\.|[^"\\])*"?|'[^']*'?|[^\s&;,}]+)`,
  'gi',
);
const CREDENTIALS = /\b(bearer|basic) +[\w.~+/=-]{8,}/gi;
/** A signed token is known by its look, wherever it stands. */
const SIGNED_TOKEN = /eyJ[\w-]+\.[\w-]+(\.[\w-]*)?/g;

const starred = (text: string): string =>
  text.replace(CREDENTIALS, '$1 ***').replace(SIGNED_TOKEN, '***').replace(NAMED_SECRET, '$1***');

/**
 * The same text or data, as far as JSON can hold it, with every secret starred: for whatever
 * leaves the device as a report. Data may be of any shape and lead back to itself.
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

import { passesCardCheck } from './passesCardCheck';

const NAMES = String.raw`(?:token|cookie|passw|pass(?![a-z])|senha|secret|credential|authorization|signature|api[-_]?key|access[-_]?key|cvv|card[-_]?number|holder[-_]?name|due[-_]?date|(?:validation|security)[-_]?code)`;
const SECRET_NAME = new RegExp(NAMES, 'i');

// The patterns run on text of any size that a back end sends, so each repetition that can fail is
// bounded or matches in any case. The time then grows with the length of the text, not its square.

// Masks the value and keeps the name in `"password":"…"`, `"name":"cvv","value":"…"`, `token=…` and
// cookies. The closing quote is optional, because the text may be truncated inside the value.
const NAMED_SECRET = new RegExp(
  String.raw`(${NAMES}[\w.-]{0,64}\\?["']?\s{0,9}(?:,\s{0,9}\\?["']value\\?["']\s{0,9})?[:=]\s{0,9})(\\".*?\\"|"(?:\\.|[^"\\])*"?|'[^']*'?|[^\s&;,}]+)`,
  'gi',
);
const CREDENTIALS = /\b(bearer|basic) {1,9}[\w.~+/=-]{8,}/gi;

const WORD = /[\w.-]+/g;

/** Masks a JWT, which can follow other characters. */
function withoutSignedToken(word: string): string {
  const start = word.indexOf('eyJ');
  return start < 0 || word.indexOf('.', start) < 0 ? word : `${word.slice(0, start)}***`;
}

/** A card number as one run of digits, or in the groups in which it is printed. */
const CARD_NUMBER =
  /(?<!\d)(?:\d{13,19}|\d{4}([ -])\d{4}\1\d{4}\1\d{1,7}|\d{4}([ -])\d{6}\2\d{5})(?!\d)/g;

const withoutCardNumber = (run: string): string =>
  passesCardCheck(run.replace(/\D/g, '')) ? '***' : run;

const starred = (text: string): string =>
  text
    .replace(CREDENTIALS, '$1 ***')
    .replace(WORD, withoutSignedToken)
    .replace(NAMED_SECRET, '$1***')
    .replace(CARD_NUMBER, withoutCardNumber);

/** Shorter numbers are times in milliseconds. */
const isCardNumber = (value: number) => value >= 1e13 && passesCardCheck(String(value));

/** One of a form's fields: `{ name: 'cvv', value: '123' }`. */
const isSecretField = ({ name, value }: { name?: unknown; value?: unknown }) =>
  typeof name === 'string' && value !== undefined && SECRET_NAME.test(name);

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
    if (typeof value === 'number' && isCardNumber(value)) return '***';
    if (typeof value !== 'object') return value;
    if (seen.has(value)) return '[seen above]';
    seen.add(value);
    return isSecretField(value) ? { ...value, value: '***' } : value;
  });
  return json && JSON.parse(json);
}

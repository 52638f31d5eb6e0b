import { id, type Reader, record, text, type ValueOf } from './read';

const linkRecord = record({ id, value: id, url: text, link: text });

/** An id or a URL, or a record that holds one. */
export type LinkValue =
  | string
  | number
  | null
  | {
      id?: string | number | null;
      value?: string | number | null;
      url?: string | null;
      link?: string | null;
    };

const linkValue: Reader<LinkValue> = (value, at) =>
  typeof value === 'object' ? linkRecord(value, at) : id(value, at);

/** The link of a banner, card or bar; `redirectBlock` follows it. */
export const contentRedirect = record({
  /** One of BANNER_TYPES. */
  type: text,
  value: linkValue,
  /** The id of a showcase's collection, sent in place of `value`. */
  id: text,
});
export type ContentRedirect = ValueOf<typeof contentRedirect>;
